namespace Game.Match.Flow;

/// <summary>The pitch of the match's scenes, with its ball, camera and footballers.</summary>
public sealed class LivePitch : IPitch
{
    static SequenceMNG Play => SequenceMNG.Instance;
    static BallController Ball => BallController.Instance;
    static Agent? LastWithBall => AIManager.Instance.LastAgentWithBall.OrNone();

    public bool Autoplay => Play.Autoplay;
    public SCSequenceDifficulty Difficulty { get => Play.SequenceDifficultyMode; set => Play.SequenceDifficultyMode = value; }
    public bool IsPlayerStarting => Play.IsPlayerStartingAgent();
    public bool HadPlayerBallLast => IsPlayer(LastWithBall);
    public bool HasPlayerPassedLast => IsPlayer(LastWithBall?.WhoPassedMe);
    public bool WasShotAllowed => LastWithBall?.LastExecutedActionPoint?.AllowShoot ?? false;
    public int FlightLength => (int)Ball.PathLength;

    static bool IsPlayer(Agent? footballer) => footballer is not null && footballer.Object == Play.PlayerAgent;

    public void LaunchSequence(SCSequenceConfig config, SequenceCallBack? callback)
    {
        SequenceConfigHelper.ConfigureAgentNamesAndNumbers(ref config);
        VuruduCore.LaunchSequence(config, callback);
    }

    public void LaunchTransition(SCTransitionConfig config, SequenceCallBack callback)
    {
        SequenceConfigHelper.ConfigureAgentNamesAndNumbers(ref config);
        VuruduCore.LaunchTransition(config, callback);
    }

    public void ShowPlayer(Template? marker)
    {
        if (!Autoplay && marker is not null) Play.PlayerAgent?.Add(marker);
        if (SequenceConfigHelper.Steered is { } steered) MaterialConfigurer.Instance.SetPlayerAgentNameAndNumber(steered.Name, steered.Number);
    }

    public void Open(float seconds, float delay)
    {
        ZVCamera.Instance.FadeIn(seconds, delay);
        TimeScaleHelper.Instance.TimeOn();
    }

    public void Halt()
    {
        Ball.Ball.StopRoutines();
        ReplayMNG.Instance.StopRecordingAll();
    }

    public void GiveUp(bool fadeOut)
    {
        Ball.BallCatchedByDefender = Ball.BallStoleByDefender = false;
        AIManager.Instance.SequenceBreak = false;
        if (fadeOut) ZVCamera.Instance.FadeOut(SCPublicParams.Instance.FADE_OUT_TIME, 0);
    }

    public void Abandon()
    {
        Ball.DontSendEvents();
        Halt();
        ReplayMNG.Instance.TimeOutCancel();
        VuruduCore.StopSequence();
        ReleaseCamera();
        Clear();
    }

    public void ReleaseCamera() => ZVCamera.Instance.Initialized = false;

    /// <summary>Clears the pitch behind a black screen. Before a break nothing has faded, and the empty pitch would be seen.</summary>
    public void Clear()
    {
        ZVCamera.Instance.FadeOut(0, 0);
        Play.ClearSequence();
    }

    public void MakeReady()
    {
        AIManager.Instance.EnemyGoalkeeper.OrNone()?.ResetStatus();
        TimeScaleHelper.Instance.EnableTimeInstantly();
    }
}
