namespace Game.Match.Ai;

/// <summary>The shooter of a training drill. While there is one, no match play is running.</summary>
public sealed class TrainingAgent : Component, ISingle
{
    public Animator Animator { get; set; } = null!;
    /// <summary>From where he shoots.</summary>
    public ActionPoint actionPoint { get; set; } = null!;

    protected override void Created() => Animator = Get<Animator>();

    protected override void Started()
    {
        Object.LookAt(actionPoint.PlayerLookAt.Position);
        ZVCamera.Instance.InitSetup(Object, null, true);
        actionPoint.ApplyConfig();
        ZVCamera.Instance.SetYaw(ZVCamera.CalculateYawTo(Object, actionPoint.CameraLookAt), time: 0, delay: 0);
    }

    public void Shoot() => Animator.Fire("Shoot");

    /// <summary>Called by the shot's animation.</summary>
    public void AgentAnimEventStopTime()
    {
        Log.Write("TRAINING", "Training AgentAnimEventStopTime");
        BallController.Instance.LaunchBall();
    }
}
