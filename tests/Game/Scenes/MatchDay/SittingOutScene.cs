using Game.Testing;

namespace Tests.Visual;

/// <summary>The coach leaves the player out: his team plays without him, and the page tells of that match, not of the next.</summary>
sealed class SittingOutScene : MatchDayScene
{
    protected override void Steps()
    {
        StartAtHome();
        // Only a star is ever left out.
        Player.Elo = 3000;
        RelacionesMNG.Instance.IncrementarRelacion(RelacionesMNG.COACH, -100, true);
        ZVGameManager.Instance.ConfigureNextMatch();
        var (fixture, energy, coins) = (Life.Season.NextFixtureOrNone!, Player.getEnergyPieces(), Player.getCoins);
        GoToTable();
        Picture("not picked");
        TapAndWait("Container_Pre_Clasification/Button_Continue");
        MessagesMNG.Instance.OnMessageFinishedCallback.Raise(MSG_Types.ADVICE, MSG_Locations.PREMATCH);
        var person = new Person(Career, seed: 1);
        person.Until("the matchday is over", () => person.Reaches("Container_Post_Clasification/Button_Continue"));
        Seconds(0.5f);
        Check("his team has played", () => fixture.EncuentroJugado);
        Expect($"{fixture.GolesLocal}-{fixture.GolesVisitante}");
        Check("the header names that match's rival", () => MatchINFO.RivalID == fixture.GetOtherTeam());
        Picture("result");
        Tap("Container_Post_Clasification/Button_Continue");
        Expect("Container_NextMatch/Button_Play");
        Check("it has cost and brought nothing", () => Player.getEnergyPieces() == energy && Player.getCoins == coins);
    }
}
