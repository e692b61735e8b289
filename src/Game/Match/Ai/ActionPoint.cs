using System.Text.Json.Nodes;

namespace Game.Match.Ai;

/// <summary>A place on the pitch where the attacker with the ball shoots or passes. It says what he may do there, and what the others do meanwhile.</summary>
public sealed partial class ActionPoint : Component
{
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

    public Vector3 CameraLookAtPosition => CameraLookAt.Position;

    protected override void Created()
    {
        PlayerLookAt = Find("PlayerLookAt");
        CameraLookAt = Find("CameraLookAt");
        AutoplayShootPoint = Find("AutoplayShootPoint");
    }

    public void ApplyConfig() { }
    public void NotifyDesmarkingAgents() { }
    public void NotifyMarkingAgents() { }
    public void NotifyMinigame(Agent agent) { }
    public void CheckDifficultyAreas(Vector3 pathTargetPoint) { }
    public JsonObject GetJson(int id) => [];
    public void SetupFromJson(JsonObject jsonActionPoint) { }
}
