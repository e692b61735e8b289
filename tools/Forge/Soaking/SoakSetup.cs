using Game.Testing;

namespace Forge.Soaking;

/// <summary>Who plays in a soak, how he swipes, and on what monitor.</summary>
sealed record SoakSetup
{
    public int Seed { get; init; } = 1;
    /// <summary>He makes no wild swipes and takes no retries.</summary>
    public bool IsCareful { get; init; }
    public PassHabit Passes { get; init; }
    public ShotHabit Shots { get; init; }
    /// <summary>Sets how he shoots, in place of the other habits.</summary>
    public Finisher? Finisher { get; init; }
    /// <summary>0 to 100, in place of those of two ordinary teams. Strong teams run faster.</summary>
    public int? OurPower { get; init; }
    public int? TheirPower { get; init; }
    /// <summary>0 to 100, of the user's footballer alone.</summary>
    public int? Anticipation { get; init; }
    public int FramesASecond { get; init; } = 60;
    public bool IsWide { get; init; }
}
