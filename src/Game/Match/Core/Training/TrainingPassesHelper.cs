namespace Game.Match.Core;

/// <summary>The technique drill: a pass to the partner, whose shot must go through a board into the goal.</summary>
public sealed class TrainingPassesHelper : TrainingTriesHelper, ISingle
{
    protected override bool StopsTime => true;
    protected override bool IsTryOver => base.IsTryOver || Team.LastAgentWithBall is { IsDefender: true };

    protected override bool IsSuccess(SCSequenceResult result) => result.playerGoal && result.trainingTargetHit;

    public override void SubscribeEvents()
    {
        base.SubscribeEvents();
        subscriptions.Add(SCEventTypes.BallCollidedTrainingWall, OnBallCollidedTrainingWall);
        subscriptions.Add(SCEventTypes.BallCollidedTrainingBarrier, OnBallCollidedTrainingWall);
    }

    protected override void EndTry()
    {
        StopEverybody();
        base.EndTry();
    }

    static void OnBallCollidedTrainingWall()
    {
        Log.Write(LogTag, "TRAINING WALLL");
        Team.StopInterceptionCheck();
        StopEverybody();
    }

    static void StopEverybody()
    {
        Team.StopAllBehaviourTrees();
        Team.DisableAllAgents();
    }
}
