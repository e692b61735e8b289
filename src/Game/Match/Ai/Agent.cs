using System.Text.Json.Nodes;

namespace Game.Match.Ai;

/// <summary>One footballer of a play: what he is, what he holds and what he is about. His behaviour tree decides, this class carries it out.</summary>
public sealed partial class Agent : Component
{
    // Who he is
    public SCTypes.AgentType AgentType { get; set; }
    public SCTypes.AgentRol Rol { get; set; } = SCTypes.AgentRol.UNDEFINED;
    /// <summary>His number within the play.</summary>
    public int Id { get; set; } = -1;
    public AgentStats Stats { get; set; } = null!;
    public bool IsAttacker => AgentType == SCTypes.AgentType.Atacante;
    public bool IsDefender => AgentType == SCTypes.AgentType.Defensa;

    // What carries him
    public Body RigidBody { get; private set; } = null!;
    public Animator Animator { get; set; } = null!;
    public BehaviourTree BehaviourTree { get; set; } = null!;
    public MovementZone MovementZone { get; set; } = null!;

    // How he stands now
    public AgentStatus CurrentAgentStatus { get; set; }
    public AgentShootMode CurrentAgentShootMode { get; set; }
    public InterceptionMode CurrentInterceptionMode { get; set; }
    public bool IsControlling => CurrentAgentStatus == AgentStatus.CONTROLLING;
    public bool ChasingNormal => CurrentInterceptionMode == InterceptionMode.CHASING_NORMAL;
    public bool ChasingBall => CurrentInterceptionMode == InterceptionMode.CHASING_BALL;
    public bool ChasingInterceptionKick => CurrentInterceptionMode == InterceptionMode.CHASING_INTERCEPTION_KICK;
    public bool IHaveTheBall { get; set; }
    public bool Shooting { get; set; }
    public bool IsIntercepting { get; set; }
    public bool IsInOffside { get; set; }
    public bool IsTackling { get; set; }
    public bool StopAfterTackling { get; set; }
    /// <summary>He cannot bring the ball that is coming under control.</summary>
    public bool ImpossibleControl { get; set; }
    /// <summary>He is done with the ball that is coming.</summary>
    public bool InterceptionProcessed { get; set; }
    public bool LockRotation { get; set; }
    /// <summary>His next kick does not stop time for a swipe.</summary>
    public bool IgnoreAnimStopTimeEvent { get; set; }
    /// <summary>He takes a far ball where it comes to rest.</summary>
    public bool IsLongPass { get; set; }
    public bool GoalScored { get; set; }
    public bool Celebrating { get; set; }
    public Vector3 CelebrationTarget { get; set; }

    // Walls
    /// <summary>He stands in a wall.</summary>
    public bool Wall { get; set; }
    /// <summary>The wall must jump.</summary>
    public bool WallShooting { get; set; }
    public bool WallInProgress { get; set; }

    // Where he goes
    /// <summary>On the ground.</summary>
    public Vector3 TargetPosition { get; set; }
    /// <summary>What he turns to while there is no LookAtTransform.</summary>
    public Vector3 LookAtPosition { get; set; }
    public SceneObject? LookAtTransform { get; set; }
    /// <summary>He runs into space, to DesmarkPoint.</summary>
    public bool IsDesmarking { get; set; }
    public bool WasDesmarkingBeforeIntercept { get; set; }
    public Vector3? DesmarkPoint { get; set; }

    // The places of the play that concern him
    public ActionPoint? ActionPointAtControlStart { get; set; }
    public ActionPoint? LastExecutedActionPoint { get; set; }
    public ControlPoint? CurrentControlPoint { get; set; }
    public ControlPoint? LastExecutedControlPoint { get; set; }
    public NextPointData SavedNextPoint { get; set; } = new();
    public BallController.BallPoint? StoredInterceptPoint { get; set; }
    public InterceptionKickData? CurrentInterceptionKickData { get; set; }
    public BallController.BallPoint.PointType CurrentInterceptionKickPointType { get; set; }

    /// <summary>Whose box he stands in. While he controls a ball it is the one that he had when the control began.</summary>
    public ActionPoint? CurrentActionPoint
    {
        get => ActionPointAtControlStart ?? field;
        set
        {
            field = value;
            if (value is not null) ActionPointAtControlStart = null;
        }
    }

    // The others
    /// <summary>Who had the ball before him.</summary>
    public Agent? WhoPassedMe { get; set; }
    /// <summary>The attacker that a defender stays with.</summary>
    public Agent? AgentToMark { get; set; }
    public Agent? AgentToFight { get; set; }
    public bool IsInMinigameMode { get; set; }
    public bool MinigameMirrorMode { get; set; }
    public float MinigameSpeed { get; set; }

    public void SetCurrentActionPoint(ActionPoint? point) => CurrentActionPoint = point;
    public void SetCurrentControlPoint(ControlPoint? point) => CurrentControlPoint = point;

    public void Init() { }
    public void SetupFromJson(JsonObject jsonAgent, bool attack) { }
    public JsonObject GetJson() => [];
    public void SetUpdateMode() { }
    public void OnSaveAgentState() { }
    public void OnRestoreAgentState() { }
    public void OnReplay(bool forward, float timeMultiplier) { }
    public void OnReplayFinished() { }
    public void EnableOffCameraAnimation() { }
    public void DisableOffCameraAnimation() { }
    public void EnableInteractionPlane(bool enable) { }
    public void EnableIK(bool value) { }
    public void SetAgentState(AgentStatus newState) => CurrentAgentStatus = newState;
    public bool AmITheChosenOne() => AIManager.InstanceOrNone?.TheChosenOne == this;
    public void Celebrate(Vector3 target) { }
    public void SetDesmarking(Vector3 position) { }
    public void StopDesmarking() { }
    public void SetAgentAsBallOwner() { }
    public void SetAgentWithoutBall() { }
    public void ShowLogMsg(string message) { }
    public void ShowLogErrorMsg(string message) { }
    public void SetDebugPoint(Vector3 point) { }
}
