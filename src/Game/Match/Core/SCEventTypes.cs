namespace Game.Match.Core;

public static partial class SCEvents
{
    /// <summary>What can happen in a play, around it and in a training drill.</summary>
    public enum SCEventTypes
    {
        /// <summary>The ball waits for a swipe or a kick.</summary>
        BallReadyToLaunch,
        /// <summary>A shot or a pass left the foot.</summary>
        BallLaunched,
        /// <summary>The ball touched anything solid. The events "BallCollided…" below say what it was.</summary>
        BallCollided,
        BallGoal,
        /// <summary>The shoot zone refused the swipe.</summary>
        BallSwipeFailed,
        /// <summary>The user skipped an automatic play.</summary>
        AutoplaySkip,
        BallOut,
        Offside,
        /// <summary>A duel for the ball was lost.</summary>
        BallLost,
        ExecuteActionPoint,
        ExecuteControlPoint,
        PlaySequenceFailed,
        /// <summary>A play has been built and can begin.</summary>
        SequenceLoaded,
        TrainingLaunched,
        TrainingBallLaunch,
        TrainingBallGoal,
        TrainingBallOut,
        TrainingScoreChanged,
        TrainingVictory,
        TrainingFail,
        TrainingRestart,
        LoadingFinished,
        /// <summary>The match's scenes are ready, or have been unloaded.</summary>
        MatchLoadingFinished,
        /// <summary>A play or a cut scene is over.</summary>
        SequenceEnd,
        GoalkeeperCatch,
        /// <summary>A retry is offered.</summary>
        ReplayTimeStart,
        /// <summary>The offer of a retry ran out or was turned down.</summary>
        ReplayTimeOut,
        GoalReplayFinished,
        RetryRewindFinished,
        AttackAgentBallCatch,
        AttackAgentShoot,
        MatchStart,
        MatchHalfTime,
        MatchExtraTimeStart,
        MatchExtraTimeHalfTime,
        MatchPenaltyShootout,
        MatchEnd,
        TransitionEnd,
        MatchStartTransitionEnd,
        MatchHalfTimeTransitionEnd,
        MatchEndTransitionEnd,
        AgentControl,
        /// <summary>The ball was struck first time: a volley, a header or a scissor kick.</summary>
        AgentInterceptionKick,
        /// <summary>The kick has come to the moment at which time stops for the swipe.</summary>
        ShootSimulationFinished,
        /// <summary>The play was won, and celebration and replays are over.</summary>
        SequenceVictory,
        TargetHit,
        TargetHitSound,
        /// <summary>The user took the retry.</summary>
        LaunchRetry,
        CharacterSelected,
        BallCollidedGround,
        BallCollidedPost,
        BallCollidedGoalkeeper,
        BallCollidedTrainingWall,
        BallCollidedTrainingBarrier,
        BallCollidedNet,
        BallSwipeSuccessTutorial,
        BallSwipeFailedTutorial,
        MinigamePreStart,
        FightMinigameStarted,
        FightMinigameFirstTap,
        FightMinigameTutorialStart,
        FightMinigameTutorialEnd,
        GoalkeeperMinigameStart,
        GoalkeeperMinigameTouchFinished,
        GoalkeeperMinigameCompleted,
        GoalkeeperMinigameTutorialStart,
        GoalkeeperMinigameTutorialCompleted,
        /// <summary>The action point's area that hands a pass to a given receiver counts now.</summary>
        DifficultyZoneActivated,
        TimeOff,
        TimeOn,
    }
}
