namespace Game.Match.Ai;

public sealed partial class Agent
{
    /// <summary>What he is busy with. He moves and turns by himself only in CAN_MOVE.</summary>
    public enum AgentStatus { CAN_MOVE, CONTROLLING, CHANGING_DIRECTION, SHOOTING, SPECIAL_SHOOT, REWINDING, CELEBRATING, WALL }

    /// <summary>Whether he strikes with his foot, his head, or an overhead kick.</summary>
    public enum AgentShootMode { DEFAULT = 0, HEAD_SHOOT = 1, CHILENA_SHOOT = 2 }

    public enum BallControlMode
    {
        DEFAULT = 0,
        /// <summary>He runs onto a loose ball.</summary>
        CHASING_BALL = 1,
        /// <summary>He stands and turns while it comes.</summary>
        WAITING_BALL = 2,
    }

    /// <summary>How he goes for a ball that is under way.</summary>
    public enum InterceptionMode
    {
        NONE = 0,
        /// <summary>To a point where he can control it.</summary>
        CHASING_NORMAL = 1,
        /// <summary>After the ball itself.</summary>
        CHASING_BALL = 2,
        /// <summary>To strike it first time.</summary>
        CHASING_INTERCEPTION_KICK = 3,
    }

    /// <summary>What he is about. A retry puts it back whole, so whatever of it must be restored belongs in here.</summary>
    public record struct Situation
    {
        public AgentStatus CurrentAgentStatus;
        public InterceptionMode CurrentInterceptionMode;
        public bool IHaveTheBall, Shooting, IsIntercepting, ImpossibleControl, LockRotation, IgnoreAnimStopTimeEvent;
        public bool Wall, WallShooting, WallInProgress, IsDesmarking;
        public Vector3? DesmarkPoint;
        public ActionPoint? CurrentActionPoint, ActionPointAtControlStart, LastExecutedActionPoint;
        public ControlPoint? CurrentControlPoint, LastExecutedControlPoint;
    }

    public enum InterceptionKickType { NONE = 0, LOW = 1, MEDIUM = 2, HIGH_HEAD = 3, HIGH_CHILENA = 4 }

    /// <summary>A ball that he will strike first time: where, when and how.</summary>
    /// <param name="HeightAnimator">height of the ball, which chooses the animation</param>
    /// <param name="ShootHDir">-1 a volley to the left, 1 to the right</param>
    /// <param name="ShootVDir">1 a header, -1 an overhead kick</param>
    /// <param name="AnimDelay">seconds from the start of the animation to the strike</param>
    /// <param name="Duration">seconds that the ball takes to the point</param>
    /// <param name="Offset">where he strikes it, seen from the point towards the kick's aim</param>
    /// <param name="BallYOffset">how high his foot or head is then</param>
    /// <param name="OffsetPos">where he must stand</param>
    /// <param name="ActionPoint">what the kick is aimed from</param>
    /// <param name="BallControllerConfigured">the ball is ready for this kick</param>
    public sealed record InterceptionKickData(float HeightAnimator, float ShootHDir, float ShootVDir, float AnimDelay, float Duration,
        Vector3 InterceptionPoint, Vector3 Offset, float BallYOffset, Vector3 OffsetPos, ActionPoint? ActionPoint,
        bool BallControllerConfigured)
    {
        public bool BallControllerConfigured { get; set; } = BallControllerConfigured;

        public override string ToString() =>
            $"HeightAnimator {HeightAnimator}\nShootVDir {ShootVDir}\nShootHDir {ShootHDir}\nAnimDelay {AnimDelay}\n" +
            $"InterceptionPoint {InterceptionPoint}\nOffsetPos {OffsetPos}\nBallYOffset {BallYOffset}";
    }

    /// <summary>What a crash report says when he could not control the ball.</summary>
    public sealed record BallControlError(float Height, BallControlMode ControlMode, bool AIManagerIsNull, bool BallControllerIsNull,
        bool EnemyGoalKeeperIsNull, bool ActionPointSelected, bool ControlPointSelected, bool SavedNextPointIsNull);
}
