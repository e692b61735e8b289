using System.Text.Json.Nodes;

namespace Game.Match.Ai;

/// <summary>
/// A place on the pitch where the attacker with the ball shoots or passes. It says what he may do there, and what the others do meanwhile.
/// </summary>
public sealed class ActionPoint : Component
{
    /// <summary>The kind of kick. FREEKICK and all after it are set pieces.</summary>
    public enum ShotType { DEFAULT = 0, CROSSING_PASS = 1, FREEKICK = 2, FREEKICK_PASS = 3, CORNER = 4, PENALTY = 5, TRAINING_SPECIAL = 6 }

    public enum ShootingLeg { DEFAULT = 0, RIGHT = 1, LEFT = 2 }

    /// <summary>Who marks whom. A defender without somebody to mark is free.</summary>
    public readonly record struct AgentMarking(Agent MarkingAgent, Agent? MarkedAgent);

    const string LogTag = AIManager.LogTag;

    public int Id { get; set; }

    // What the user may do
    public bool AllowShoot { get; set; } = true;
    public bool AllowPass { get; set; } = true;
    /// <summary>A ball that comes here may be struck first time.</summary>
    public bool AllowInterceptionKick { get; set; } = true;
    public ShotType ShootType { get; set; }
    public ShootingLeg Leg { get; set; }
    /// <summary>0 looks like a short pass, 1 like a long one.</summary>
    public float PassPower { get; set; }
    public bool IsSpecialShoot => ShootType > ShotType.CROSSING_PASS;

    // The zone in which his swipe may end. Each limit counts only when it is applied.
    public bool ApplyMinDistance { get; set; }
    public float MinDistance { get; set; } = 15;
    public bool ApplyMaxDistance { get; set; }
    public float MaxDistance { get; set; } = 15;
    public bool ApplyMaxLowPassDistance { get; set; }
    public float MaxLowPassDistance { get; set; } = 25;
    public bool ApplyMaxLowShootDistance { get; set; }
    public float MaxLowShootDistance { get; set; } = 25;
    public bool ApplyAngle { get; set; }
    public float Angle { get; set; } = 80;

    // Where he and the camera look
    public bool ApplyPlayerLookAt { get; set; } = true;
    public SceneObject PlayerLookAt { get; set; } = null!;
    public SceneObject CameraLookAt { get; set; } = null!;
    public List<Agent> MustBeVisibleAgents { get; set; } = [];
    /// <summary>How far the camera turns from its own point towards them, 0 to 1.</summary>
    public float MustBeVisibleWeight { get; set; } = 0.33f;

    // Shots without the user
    public SceneObject AutoplayShootPoint { get; set; } = null!;
    public bool AutoplayLowSoot { get; set; }
    public float AutoPlayEffectDirection { get; set; }
    public float AutoPlayEffectMaxDist { get; set; } = 1;
    /// <summary>The user's swipe goes to AutoplayShootPoint too.</summary>
    public bool ForceSwipeTarget { get; set; }

    // What the others do
    public List<DesmarkingNode> DesmarkAgents { get; set; } = [];
    public List<AgentMarking> MarkingSetup { get; set; } = [];
    public List<DificultyAreas> dificultyAreas { get; set; } = [];
    public SCSequenceDifficulty ForceGoalkeeperDificulty { get; set; }
    MinigameController? m_minigame;

    protected override void Created()
    {
        PlayerLookAt = Find("PlayerLookAt");
        CameraLookAt = Find("CameraLookAt");
        AutoplayShootPoint = Find("AutoplayShootPoint");
    }

    protected override void Started()
    {
        m_minigame = GetOrNone<MinigameController>();
        var box = Get<BoxCollider>();
        box.Entered += OnEntered;
        box.Left += OnLeft;
    }

    void OnEntered(Collider other)
    {
        if (AgentOf(other) is { } agent) agent.CurrentActionPoint = this;
    }

    /// <summary>
    /// A footballer who is controlling or shooting keeps this point when he leaves its box. Any other takes the one he is in now.
    /// </summary>
    static void OnLeft(Collider other)
    {
        if (AgentOf(other) is { IsControlling: false, Shooting: false } agent)
            agent.CurrentActionPoint = ActionsManager.Instance.FindActionPointWhichContainsPoint(agent.Object.Position);
    }

    internal static Agent? AgentOf(Collider other) => other.Object.Tag == TAGS.TAG_AGENT ? other.GetOrNone<Agent>() : null;

    /// <summary>Tells the ball what may be done from here.</summary>
    public void ApplyConfig()
    {
        Debugger.Log("TMP", "APPLY ActionPoint");
        var ball = BallController.Instance;
        var tuning = SCPublicParams.Instance;
        ball.AllowShoot = AllowShoot;
        ball.AllowPass = AllowPass;
        if (!AllowPass) PlayerLookAt = CameraLookAt = AIManager.Instance.GoalCenterReference;
        ball.MaxLowPassDistance = ApplyMaxLowPassDistance ? MaxLowPassDistance : tuning.SHOOTZONE_MAX_DEFAULT_LOWPASS_DIST;
        ball.MaxLowShootDistance = ApplyMaxLowShootDistance ? MaxLowShootDistance : tuning.MAX_LOW_SHOOT_DISTANCE;
        ball.MinShootZoneDistance = ApplyMinDistance ? MinDistance : tuning.SHOOTZONE_MIN_DEFAULT_DIST;
        ball.MaxShootZoneDistance = ApplyMaxDistance ? MaxDistance : tuning.SHOOTZONE_MAX_DEFAULT_DIST;
        ball.ShootZoneAngle = ApplyAngle ? Angle : tuning.SHOOTZONE_DEFUALT_ANGLE;
        ball.ForceSwipeTarget = ForceSwipeTarget ? AutoplayShootPoint.Position : null;
    }

    /// <summary>Lies between CameraLookAt and the footballers who must be seen, not counting the one with the ball.</summary>
    public Vector3 CameraLookAtPosition
    {
        get
        {
            var sum = Vector3.Zero;
            var count = 0;
            foreach (var agent in MustBeVisibleAgents)
            {
                if (agent == AIManager.Instance.AgentWithBall) continue;
                sum += agent.Object.Position;
                count++;
            }
            var own = CameraLookAt.Position;
            return count == 0 ? own : Vector3.Lerp(own, sum / count, MustBeVisibleWeight);
        }
    }

    public void NotifyDesmarkingAgents()
    {
        foreach (var run in DesmarkAgents) run.DesmarkAgent.SetDesmarking(run.DesmarkObject.Position);
    }

    public void NotifyMarkingAgents()
    {
        foreach (var (marking, marked) in MarkingSetup) marking.AgentToMark = marked;
    }

    public void NotifyMinigame(Agent agent) => m_minigame?.ExecuteMinigame(agent);

    /// <summary>A pass goes to a point: the first area there that still counts decides whose side gets it.</summary>
    public void CheckDifficultyAreas(Vector3 pathTargetPoint)
    {
        var team = AIManager.Instance;
        team.ForcedChosenOne = null;
        var areas = dificultyAreas;
        if (!team.IsDifficultyAreasEnabled)
        {
            areas = dificultyAreas.FindAll(area => area.BallReciver is { IsAttacker: true });
            Debugger.Log(LogTag, "DEFENDERS LIFE != -1  DIFFICULTY AREAS ARE DISABLED");
        }
        var isInside = false;
        foreach (var (number, area) in areas.Index())
        {
            if (!area.IsPointInside(pathTargetPoint)) continue;
            isInside = true;
            var isDefense = area.BallReciver is { IsDefender: true };
            if (area.Life != 0)
            {
                Debugger.Log(LogTag, isDefense ? "INSIDE ACTIVE DEFENSE DIFFICULTY AREA" : "+INSIDE ACTIVE ATTACKER DIFFICULTY AREA+");
                team.ForcedChosenOne = area.BallReciver;
                team.LastDifficultyAreaActivatedAP = Id;
                team.LastDifficultyAreaActivatedID = number;
                SCEvents.Notify(SCEventTypes.DifficultyZoneActivated);
                area.Life--;
                return;
            }
            Debugger.Log(LogTag, isDefense ? "INSIDE INACTIVE DEFENSE DIFFICULTY AREA" : "-INSIDE INACTIVE ATTACKER DIFFICULTY AREA-");
        }
        if (!isInside) Debugger.Log(LogTag, "POINT IS NOT INSIDE A DIFFICULTY AREA");
    }

    /// <summary>Empty on purpose: nothing needs updating.</summary>
    public void UpdateLastDifficultyArea() { }

    /// <summary>Gives the point this id and writes its record. A negative id leaves its id as it is.</summary>
    public JsonObject GetJson(int id)
    {
        if (id >= 0) Id = id;
        return ActionPointRecord.Write(this);
    }

    public void SetupFromJson(JsonObject jsonActionPoint) => ActionPointRecord.Read(jsonActionPoint, this);
}
