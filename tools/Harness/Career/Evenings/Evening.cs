namespace Game.Testing;

/// <summary>What one sitting at the desk has brought.</summary>
public sealed record Evening
{
    /// <summary>Those of the season and those of challenges.</summary>
    public int Matches { get; set; }
    public int Wins { get; set; }
    /// <summary>All slots were taken.</summary>
    public int WinsWithoutBox { get; set; }
    public int WonBoxesOpened { get; set; }
    /// <summary>The free one and the one for goals.</summary>
    public int TimedBoxesOpened { get; set; }
    public int Upgrades { get; set; }
    public int Levels { get; set; }
    /// <summary>Of trainings and drinks, without cards.</summary>
    public int SkillPoints { get; set; }
    public int GemsEarned { get; set; }
    public int Retries { get; set; }
    public int Negotiations { get; set; }
    public int LuxuryItems { get; set; }
    /// <summary>For the energy of one match.</summary>
    public TimeSpan LongestWait { get; set; }

    public override string ToString() =>
        $"{Matches} matches, {Wins} won ({WinsWithoutBox} without a box), longest wait {LongestWait.TotalMinutes:0} min, "
        + $"boxes {WonBoxesOpened} won + {TimedBoxesOpened} timed, {Upgrades} upgrades, {Levels} levels, {SkillPoints} skill points, "
        + $"{GemsEarned} gems, {Retries} retries, {Negotiations} negotiations, {LuxuryItems} luxury items";
}
