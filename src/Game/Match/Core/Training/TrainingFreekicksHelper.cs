namespace Game.Match.Core;

/// <summary>The free-kick drill: one goal in three tries.</summary>
public sealed class TrainingFreekicksHelper : TrainingTriesHelper, ISingle
{
    protected override bool StopsTime => false;

    protected override bool IsSuccess(SCSequenceResult result) => result.playerGoal;

    public override void SubscribeEvents()
    {
        base.SubscribeEvents();
        subscriptions.Add(SCEventTypes.TrainingBallLaunch, OnLaunchBall);
    }

    static void OnLaunchBall()
    {
        Debugger.Log(LogTag, "OnLaunchBall");
        Team.AgentWithBall.OrNone()?.IsEnabled = false;
    }
}
