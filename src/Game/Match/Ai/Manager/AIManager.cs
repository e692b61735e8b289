namespace Game.Match.Ai;

/// <summary>What the two teams know together: who has the ball, who goes for it, who is offside.</summary>
public sealed partial class AIManager : Component, ISingle
{
    internal const string LogTag = "AI_MANAGER";

    readonly ChaserSearch chasers;
    readonly InterceptComparison comparison;
    readonly OffCameraAnimation offCamera;

    public AIManager()
    {
        chasers = new(this);
        comparison = new(chasers);
        offCamera = new(this);
    }

    // What stands in the scene
    public ActionsManager ActionManager { get; set; } = null!;
    /// <summary>The middle of the goal that is attacked.</summary>
    public SceneObject GoalCenterReference { get; set; } = null!;
    public Collider? GoalCollider { get; set; }
    public PorteroIA? EnemyGoalkeeper { get; set; }
    /// <summary>Put at a ball and turned to the aim of a kick; its child OffsetGO then tells where the kicker stands.</summary>
    public SceneObject InterceptionKickHelperGo { get; set; } = null!;
    public SceneObject OffsetGO { get; set; } = null!;

    public Agent[] AttackAgents { get; private set; } = [];
    public Agent[] DefenseAgents { get; private set; } = [];
    /// <summary>Defenders first.</summary>
    internal IEnumerable<Agent> Everybody => DefenseAgents.Concat(AttackAgents);

    public Agent? AgentWithBall { get; set; }
    public Agent? LastAgentWithBall { get; set; }
    /// <summary>The defenders have won the ball, and the play is over for the attack.</summary>
    public bool SequenceBreak { get; set; }
    /// <summary>Between the start of a play and its end.</summary>
    public bool IsReady { get; set; }

    Agent? m_tacklingAgent;
    public bool IsSomeoneTackling => m_tacklingAgent.Exists();
    public void SetAgentTackling(Agent? agent) => m_tacklingAgent = agent;

    public bool IsDifficultyAreasEnabled { get; private set; } = true;
    /// <summary>The id of the action point, and the index of its difficulty area, that last decided a pass.</summary>
    public int LastDifficultyAreaActivatedAP { get; set; }
    public int LastDifficultyAreaActivatedID { get; set; }
    public void EnableDifficultyAreas() => IsDifficultyAreasEnabled = true;
    public void DisableDifficultyAreas() => IsDifficultyAreasEnabled = false;

    readonly Subscriptions subscriptions = new();
    bool m_subscribed, m_autoplaySkip;

    protected override void Started()
    {
        SetUpFieldBounds();
        EnemyGoalkeeper ??= Scenes.Root.All<PorteroIA>().FirstOrDefault();
    }

    /// <summary>A play has been built, or a goal is about to be shown again.</summary>
    public void Init()
    {
        // A drill has no teams.
        if (TrainingAgent.InstanceOrNone is not null) return;
        Debugger.Log(LogTag, "Init()");
        var sequence = SequenceMNG.Instance;
        ForgetLastPlay();
        chasers.Attacker = sequence.StartAgent?.Get<Agent>();
        EnemyGoalkeeper?.Init();
        AttackAgents = MembersOf(sequence.GetAttackTeam());
        DefenseAgents = MembersOf(sequence.GetDefenseTeam());
        ActionManager.Init();
        Subscribe();
        m_autoplaySkip = false;
        IsReady = true;
    }

    /// <summary>The last play's footballers are destroyed, so nothing may refer to them any more.</summary>
    void ForgetLastPlay()
    {
        AgentWithBall = null;
        LastAgentWithBall = LastAgentWithBall.OrNone();
        m_tacklingAgent = null;
        chasers.Pause();
        comparison.m_skipPostProcessing = false;
        ForgetPass();
    }

    void ForgetPass()
    {
        SequenceBreak = false;
        ClearChasers();
        TheChosenOne = ForcedChosenOne = null;
        ResetInterceptPostProcess();
    }

    static Agent[] MembersOf(SceneObject team)
    {
        Agent[] members = [.. team.Children.Select(child => child.Get<Agent>())];
        foreach (var agent in members) agent.Init();
        return members;
    }

    void Subscribe()
    {
        if (m_subscribed) return;
        m_subscribed = true;
        var replay = ReplayMNG.Instance;
        replay.OnSaveStateAllCallback += OnSaveAIManagerState;
        replay.OnSaveStateAllCallback += CheckOffside;
        replay.OnRestoreStateAllCallback += OnRestoreAIManagerState;
        subscriptions.Add(SCEventTypes.BallGoal, Celebration);
        subscriptions.Add(SCEventTypes.BallGoal, StopInterceptionCheck);
        subscriptions.Add(SCEventTypes.AutoplaySkip, OnAutoplaySkip);
        subscriptions.Add(SCEventTypes.BallOut, StopInterceptionCheck);
        subscriptions.Add(SCEventTypes.GoalkeeperCatch, StopInterceptionCheck);
        subscriptions.Add(SCEventTypes.BallLaunched, StopWall);
        subscriptions.Add(SCEventTypes.SequenceEnd, StopAI);
    }

    protected override void Destroyed() => subscriptions.Clear();

    // ---- who has the ball ----

    public void NotifyBallReceived(Agent agent)
    {
        Debugger.Log(LogTag, $"NotifyBallReceived-> {agent.Object.Name}");
        if (LastAgentWithBall is { } before && agent.IsAttacker)
        {
            before.LastExecutedActionPoint = null;
            before.LastExecutedControlPoint = null;
        }
        agent.WhoPassedMe = LastAgentWithBall;
        AgentWithBall = agent;
        Debugger.Log("MATCH", "OnAgentCatch event called.");
        if (agent.IsAttacker) SCEvents.Notify(SCEventTypes.AttackAgentBallCatch);
        StopInterceptionCheck();
        EnemyGoalkeeper?.RecuperarPosicion();
    }

    public void SetLastAgentWithBall(Agent agent)
    {
        if (AgentWithBall != agent) return;
        Debugger.Log(LogTag, $"NotifyAgentWithoutBall-> {agent.Object.Name}");
        LastAgentWithBall = agent;
        AgentWithBall = null;
    }

    public bool IsControllingAgentAttacker() => AgentWithBall is { IsAttacker: true };
    public Vector3 ControllingAgentPosition() => AgentWithBall!.Object.Position;

    /// <summary>Where a footballer must stand: at an offset from the ball, measured as if the ball faced in a direction.</summary>
    public Vector3 PlaceAtBall(Vector3 ball, Quaternion direction, Vector3 offset)
    {
        InterceptionKickHelperGo.Position = ball;
        InterceptionKickHelperGo.Rotation = direction;
        OffsetGO.LocalPosition = offset;
        return OffsetGO.Position;
    }
}
