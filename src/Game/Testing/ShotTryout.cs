namespace Game.Testing;

/// <summary>Stored plays that are one shot each, one after the other, with celebration, replays and retries.</summary>
public sealed class ShotTryout : Component
{
    int played;

    /// <summary>Their names. After the last one the first comes again.</summary>
    public List<string> Plays { get; set; } = [];

    protected override void Started() => Run(PlayOn());

    IEnumerator<Wait> PlayOn()
    {
        var tuning = SCPublicParams.Instance;
        while (true)
        {
            var isOver = false;
            var request = StoredPlay.Named(Plays[played++ % Plays.Count]).Request();
            request.skipCelebration = request.skipGoalReplay = false;
            request.maxReplayTime = tuning.REPLAY_TIME;
            VuruduCore.LaunchSequence(request, _ => isOver = true);
            ZVCamera.InstanceOrNone?.FadeIn(tuning.FADE_OUT_TIME, 0);
            yield return Wait.Until(() => isOver);
            ZVCamera.Instance.FadeOut(tuning.FADE_OUT_TIME, 0);
            yield return Wait.RealSeconds(tuning.FADE_OUT_TIME);
        }
    }
}
