namespace Game.Match.Ai;

/// <summary>What the two teams know together: who has the ball, who goes for it, who is offside.</summary>
public sealed partial class AIManager : Component, ISingle
{
    public ActionsManager ActionManager { get; set; } = null!;
    public SceneObject GoalCenterReference { get; set; } = null!;
    public Collider? GoalCollider { get; set; }
    public PorteroIA? EnemyGoalkeeper { get; set; }
    /// <summary>Put at a ball and turned to the aim of a kick; its child OffsetGO then tells where the kicker stands.</summary>
    public SceneObject InterceptionKickHelperGo { get; set; } = null!;
    public SceneObject OffsetGO { get; set; } = null!;

    public Agent? AgentWithBall { get; set; }
    public Agent? LastAgentWithBall { get; set; }
    /// <summary>The defenders have won the ball, and the play is over for the attack.</summary>
    public bool SequenceBreak { get; set; }
    /// <summary>Between the start of a play and its end.</summary>
    public bool IsReady { get; set; }
    public bool IsSomeoneTackling { get; private set; }

    public bool IsDifficultyAreasEnabled { get; private set; } = true;
    public int LastDifficultyAreaActivatedAP { get; set; }
    public int LastDifficultyAreaActivatedID { get; set; }

    public float FieldBoundsMinX { get; private set; }
    public float FieldBoundsMaxX { get; private set; }
    public float FieldBoundsMinZ { get; private set; }
    public float FieldBoundsMaxZ { get; private set; }

    public void Init() { }
    public void ConfigureAgentsStats(int playerTeamPower, int enemyTeamPower, SCPlayerSkills playerSkills) { }
    public void EnableDifficultyAreas() => IsDifficultyAreasEnabled = true;
    public void DisableDifficultyAreas() => IsDifficultyAreasEnabled = false;
    public void NotifyBallReceived(Agent agent) { }
    public void SetLastAgentWithBall(Agent agent) { }
    public bool IsControllingAgentAttacker() => AgentWithBall is { IsAttacker: true };
    public Vector3 ControllingAgentPosition() => AgentWithBall!.Object.Position;
    public void SetAgentTackling(Agent? agent) { }
    public bool IsPointInsideField(Vector3 position) => true;
    public void CheckOffside() { }
    public void Celebration() { }
    public void StopAllBehaviourTrees() { }
    public void EnableAllBehaviourTrees() { }
    public void DisableAllAgents() { }
    public void SetAgentsRewinding() { }
    public void UpdateInteractionPlanes() { }
    public void EnableOffCameraAnimation() { }
    public void DisableOffCameraAnimation() { }
    public void StopWall() { }
    public void StopAI() { }
    public void OnAutoplaySkip() { }
    public void OnSaveAIManagerState() { }
    public void OnRestoreAIManagerState() { }
}
