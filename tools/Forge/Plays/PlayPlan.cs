using System.Text.Json.Nodes;

namespace Forge.Plays;

/// <summary>
/// A play as its author wrote it. Places are metres on the pitch: x to the right, z towards the goal, whose line is at 45.
/// </summary>
sealed record PlayPlan(string Name, string Table, string Type, int Difficulty, Outline Text)
{
    public const float GoalLine = 45, HalfWidth = 29, HalfLength = 45, HalfGoal = 3.66f;
    const float UsualFlow = 2;

    public static Vector2 GoalCentre { get; } = new(0, GoalLine);
    public static Vector2 NearestOfGoal(Vector2 place) => new(Math.Clamp(place.X, -HalfGoal, HalfGoal), GoalLine);

    /// <summary>What the player should see in it. For authors, and for the pictures of the plan.</summary>
    public string Idea { get; set; } = "";
    public List<PlannedFootballer> Attack { get; } = [];
    public List<PlannedFootballer> Defence { get; } = [];
    public List<PlannedPoint> Points { get; } = [];
    public List<PlannedLead> Leads { get; } = [];
    public List<PlannedRun> Runs { get; } = [];
    /// <summary>The gear of a drill.</summary>
    public List<JsonObject> Elements { get; } = [];
    /// <summary>Where a ball lies that nobody has.</summary>
    public Vector2? LooseBall { get; set; }
    public bool HasGoalkeeper { get; set; } = true;
    public Vector2 Goalkeeper { get; set; } = new(0, 43.75f);
    /// <summary>How much he misses and how well he takes his place, 0 to 1.</summary>
    public float? GoalkeeperMisses { get; set; }
    public float? GoalkeeperPlacing { get; set; }

    /// <summary>Metres that everybody moves towards the goal as the play begins: 0 at a set piece, much in a break.</summary>
    public float Flow
    {
        get => SaidFlow ?? (HasSetPiece ? 0 : UsualFlow);
        set => SaidFlow = value;
    }

    float? SaidFlow { get; set; }

    /// <summary>The user is the goalkeeper.</summary>
    public bool IsSave => Type == nameof(SCTypes.SequenceType.GoalkeeperMinigame);
    public bool HasSetPiece => Points.Exists(point => point.IsSetPiece);
    public IEnumerable<PlannedFootballer> Everybody => Attack.Concat(Defence);
    public PlannedFootballer? Starter => Attack.Find(one => one.Starts);
    public Vector2 BallAtStart => LooseBall ?? Starter?.Place ?? default;

    public PlannedFootballer? Find(string name) => Everybody.FirstOrDefault(one => one.Name == name);
}

/// <summary>A footballer and the part of the pitch that he keeps to.</summary>
sealed record PlannedFootballer(string Name, int Id, bool IsAttacker, Vector2 Place, Outline Text)
{
    static readonly Vector2 attackersZone = new(10, 26), defendersZone = new(12, 15);
    /// <summary>Those who wait for a set piece stay where they are while the ball flies across the pitch.</summary>
    static readonly Vector2 waitingAttackersZone = new(2, 6), waitingDefendersZone = new(6, 10);

    /// <summary>His name without the number that tells two of a role apart.</summary>
    public string Role => Name.TrimEnd('1', '2', '3', '4', '5');
    /// <summary>Width and length. A defender goes at whoever has the ball in it.</summary>
    public Vector2? Zone { get; set; }
    public Vector2? Faces { get; set; }
    public bool Starts { get; set; }
    public bool IsUser { get; set; }
    public bool InWall { get; set; }
    public string? Marks { get; set; }
    public Dictionary<string, float> Multipliers { get; } = [];

    /// <summary>
    /// Seen from his place. He moves in his zone as the ball does on the whole pitch,
    /// so it lies around him as the pitch lies around the ball, and then further on by the play's flow.
    /// </summary>
    public PitchArea ZoneIn(PlayPlan plan)
    {
        var size = Zone ?? UsualZone(plan);
        var halfPitch = new Vector2(PlayPlan.HalfWidth, PlayPlan.HalfLength);
        var behind = size * (plan.BallAtStart + halfPitch) / (2 * halfPitch);
        // He must begin inside it.
        var flow = Math.Min(plan.Flow, behind.Y * 0.9f);
        return new(-behind.X, flow - behind.Y, size.X, size.Y);
    }

    Vector2 UsualZone(PlayPlan plan)
    {
        if (plan.HasSetPiece) return IsAttacker ? waitingAttackersZone : waitingDefendersZone;
        return IsAttacker ? attackersZone : defendersZone;
    }
}

/// <summary>Where the one with the ball stops to pass, to shoot, or to choose.</summary>
sealed record PlannedPoint(int Id, Vector2 Place, bool CanPass, bool CanShoot, Outline Text)
{
    /// <summary>Degrees and metres. Whoever stands in the zone of a pass must be in the picture, and makes all others smaller.</summary>
    const float UsualAngle = 64, CornerAngle = 40, BeyondAim = 11, FarthestUsual = 30, BeforeGoal = 1.5f, BehindAim = 3;
    /// <summary>A corner reaches whoever waits before the goal, also where the idea is to play it short.</summary>
    const float CornerReach = 42;

    public Vector2 Size { get; set; } = new(6, 2);
    public string Name { get; set; } = "";
    public ActionPoint.ShotType Kick { get; set; }
    public ActionPoint.ShootingLeg Leg { get; set; }
    /// <summary>A ball that comes here is brought under control, never struck first time.</summary>
    public bool NeedsTouch { get; set; }
    public Vector2? Looks { get; set; }
    /// <summary>Set where a pass leaves a choice: its zone must hold everybody who can take it, not only the aim.</summary>
    public Vector2? Faces { get; set; }
    /// <summary>Where the ball is meant to go, with its height. Automatic plays and the automatic player send it there.</summary>
    public Vector3? Aim { get; set; }
    public bool AimIsLow { get; set; }
    /// <summary>Only a swipe near the aim counts, and the ball then goes exactly there.</summary>
    public bool ForcesAim { get; set; }
    /// <summary>How good the goalkeeper is at this kick, whatever the play's difficulty.</summary>
    public SCSequenceDifficulty Keeper { get; set; }
    public float Bend { get; set; }
    public float? Near { get; set; }
    public float? Far { get; set; }
    public float? Angle { get; set; }
    public float? LowPass { get; set; }
    public List<string> Sees { get; } = [];
    public List<PlannedRun> Runs { get; } = [];
    public List<(string Defender, string? Attacker)> Marks { get; } = [];
    public List<PlannedGift> Gifts { get; } = [];

    public bool IsSetPiece => Kick > ActionPoint.ShotType.CROSSING_PASS;
    public Vector2? AimOnGrass => Aim is { } aim ? new(aim.X, aim.Z) : null;
    /// <summary>Where the kicker turns to, and the zone of a pass with him.</summary>
    public Vector2 Facing => (CanShoot ? null : Faces ?? AimOnGrass) ?? PlayPlan.GoalCentre;

    public float PassAngle => Angle ?? (Kick == ActionPoint.ShotType.CORNER ? CornerAngle : UsualAngle);
    public float Reach => Far ?? (Kick == ActionPoint.ShotType.CORNER ? CornerReach : UsualReach);
    float UsualReach => Math.Min(Math.Min(Vector2.Distance(Place, Facing) + BeyondAim, FarthestUsual), LongestPass);
    /// <summary>
    /// From where he may only pass, no shot counts, so the zone of a pass ends before the goal, or a little beyond an aim farther away.
    /// A cross comes from the side and must reach the far post.
    /// </summary>
    float LongestPass => Kick == ActionPoint.ShotType.CROSSING_PASS ? float.PositiveInfinity
        : Math.Max(Vector2.Distance(Place, PlayPlan.NearestOfGoal(Place)) - BeforeGoal, Vector2.Distance(Place, Facing) + BehindAim);

    public bool Reaches(Vector2 place) => Vector2.Distance(Place, place) <= Reach && Vector2.Dot(
        Vector2.Normalize(place - Place), Vector2.Normalize(Facing - Place)) >= MathF.Cos(float.DegreesToRadians(PassAngle / 2));

    public Vector2 NearestTo(Vector2 place) => Vector2.Clamp(place, Place - Size / 2, Place + Size / 2);
    public bool Contains(Vector2 place) => NearestTo(place) == place;
}

/// <summary>Leads who runs into it on to a target, and who has the ball to a point.</summary>
sealed record PlannedLead(Vector2 Place, Vector2 Size, Outline Text)
{
    public string? To { get; set; }
    public Vector2? Target { get; set; }
    public string Role { get; set; } = "UNDEFINED";
    public List<PlannedRun> Runs { get; } = [];
    public PlannedFight? Fight { get; set; }
}

/// <summary>A defender who fights for the ball from a lead to its point.</summary>
sealed record PlannedFight(string Defender, MinigameController.MinigameFightType Kind)
{
    /// <summary>The attacker's and the defender's, in place of their own skills.</summary>
    public Vector2? Skills { get; set; }
    public Vector2 Limits { get; set; } = new(MinigameFightStandard.UsualMinLimit, MinigameFightStandard.UsualMaxLimit);
}

/// <summary>A team-mate who runs into space.</summary>
sealed record PlannedRun(int Id, string Runner, Vector2 To);

/// <summary>A pass into this area goes to a given footballer, so many times. This is how a play decides how hard it is.</summary>
sealed record PlannedGift(string Receiver, Vector2 From, Vector2 To, int Times);
