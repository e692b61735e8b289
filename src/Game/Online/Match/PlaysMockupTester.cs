namespace Game.Online;

/// <summary>Takes the place of both players' plays, to try the polling match without a pitch.</summary>
public sealed class PlaysMockupTester : Component
{
    const int FewestSeconds = 2, MostSeconds = 3;

    public IEnumerator<Wait> MakeMyPlay(Action<PlayResult> onPlayFinished) =>
        SimulateTheirPlay(() => onPlayFinished((PlayResult)Dice.Whole((int)PlayResult.GOAL, (int)PlayResult.PASS + 1)));

    public IEnumerator<Wait> SimulateTheirPlay(Action onSimulationFinished)
    {
        yield return Wait.GameSeconds(Dice.Whole(FewestSeconds, MostSeconds + 1));
        onSimulationFinished();
    }
}
