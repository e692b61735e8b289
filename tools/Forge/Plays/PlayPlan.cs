namespace Forge.Plays;

/// <summary>A play as its author wrote it. Places are metres on the pitch: x to the right, z towards the goal, whose line is at 45.</summary>
sealed record PlayPlan(string Name, string Table, string Type, int Difficulty, Outline Text)
{
    public const float GoalLine = 45, HalfWidth = 29, HalfLength = 45;
    public static Vector2 GoalCentre { get; } = new(0, GoalLine);

    /// <summary>What the player should see in it. For authors, and for the pictures of the plan.</summary>
    public string Idea { get; set; } = "";
    public List<PlannedFootballer> Attack { get; } = [];
    public List<PlannedFootballer> Defence { get; } = [];
    public List<PlannedPoint> Points { get; } = [];
    public List<PlannedLead> Leads { get; } = [];
    public List<PlannedRun> Runs { get; } = [];
    /// <summary>Where a ball lies that nobody has.</summary>
    public Vector2? LooseBall { get; set; }
    public bool HasGoalkeeper { get; set; } = true;
    public Vector2? Goalkeeper { get; set; }
    /// <summary>How much he misses and how well he takes his place, 0 to 1.</summary>
    public float? GoalkeeperMisses { get; set; }
    public float? GoalkeeperPlacing { get; set; }

    public PlannedFootballer? Find(string name) => Attack.Find(one => one.Name == name) ?? Defence.Find(one => one.Name == name);
}

/// <summary>A footballer and the part of the pitch that he keeps to.</summary>
sealed record PlannedFootballer(string Name, string Role, int Id, Vector2 Place, Outline Text)
{
    public Vector2 Zone { get; set; } = new(8, 8);
    public Vector2? Faces { get; set; }
    public bool Starts { get; set; }
    public bool IsUser { get; set; }
    public bool InWall { get; set; }
    public string? Marks { get; set; }
    public Dictionary<string, float> Multipliers { get; } = [];
}

/// <summary>Where the one with the ball stops to pass, to shoot, or to choose.</summary>
sealed record PlannedPoint(int Id, Vector2 Place, Vector2 Size, bool CanPass, bool CanShoot, Outline Text)
{
    public string Name { get; set; } = "";
    /// <summary>The kind of kick: 0 ordinary, 1 a cross, 2 and more a set piece.</summary>
    public int Kick { get; set; }
    public int Leg { get; set; }
    public Vector2? Looks { get; set; }
    /// <summary>Where a kick without the user goes, with its height.</summary>
    public Vector3? Aim { get; set; }
    public bool AimIsLow { get; set; }
    public float Bend { get; set; }
    public float? Near { get; set; }
    public float? Far { get; set; }
    public float? Angle { get; set; }
    public float? LowPass { get; set; }
    public List<string> Sees { get; } = [];
    public List<PlannedRun> Runs { get; } = [];
    public List<(string Defender, string? Attacker)> Marks { get; } = [];
    public List<PlannedGift> Gifts { get; } = [];
}

/// <summary>Leads who runs into it on to a target, and who has the ball to a point.</summary>
sealed record PlannedLead(Vector2 Place, Vector2 Size, Outline Text)
{
    public string? To { get; set; }
    public Vector2? Target { get; set; }
    public string Role { get; set; } = "UNDEFINED";
    public List<PlannedRun> Runs { get; } = [];
}

/// <summary>A team-mate who runs into space.</summary>
sealed record PlannedRun(int Id, string Runner, Vector2 To);

/// <summary>A pass into this area goes to a given footballer, so many times. This is how a play decides how hard it is.</summary>
sealed record PlannedGift(string Receiver, Vector2 From, Vector2 To, int Times);
