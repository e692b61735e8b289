namespace Game.Testing;

/// <summary>What one sitting at the desk has brought.</summary>
public sealed record Evening
{
    public int Matches { get; set; }
    public int Wins { get; set; }
    /// <summary>All slots were taken.</summary>
    public int WinsWithoutBox { get; set; }
    public int WonBoxesOpened { get; set; }
    /// <summary>The free one and the one for goals.</summary>
    public int TimedBoxesOpened { get; set; }
    public int Upgrades { get; set; }
    public int Levels { get; set; }
    public int SkillPoints { get; set; }
    public int GemsEarned { get; set; }
    public int Negotiations { get; set; }
    public int LuxuryItems { get; set; }
    public TimeSpan Waited { get; set; }
    /// <summary>For the energy of one match.</summary>
    public TimeSpan LongestWait { get; set; }

    public override string ToString() =>
        $"{Matches} matches, {Wins} won ({WinsWithoutBox} without a box), waited {Waited.TotalMinutes:0} min "
        + $"(at most {LongestWait.TotalMinutes:0}), boxes {WonBoxesOpened} won + {TimedBoxesOpened} timed, {Upgrades} upgrades, "
        + $"{Levels} levels, {SkillPoints} skill points, {GemsEarned} gems, {Negotiations} negotiations, {LuxuryItems} luxury items";
}
