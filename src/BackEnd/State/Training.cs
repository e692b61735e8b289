namespace BackEnd;

/// <summary>The five trained skills. A training raises one of them by a point when its time is over.</summary>
// These names are the save format: careers of old versions are read by them.
sealed class Training
{
    public const int First = 20, Highest = 50;

    /// <summary>In the order of the game's numbers for them.</summary>
    public static readonly string[] Names = ["Power", "Technique", "FreeKicks", "Fight", "Speed"];

    public Dictionary<string, Skill> Skills { get; set; } = Names.ToDictionary(name => name, name => new Skill());

    public sealed class Skill
    {
        public int Level { get; set; } = First;
        public DateTime? Ends { get; set; }
        /// <summary>Set when a training ends, and cleared when the game has been told.</summary>
        public bool JustFinished { get; set; }

        public void Raise() => Level = Math.Min(Highest, Level + 1);

        public void Finish()
        {
            Raise();
            Ends = null;
        }
    }

    public int Running => Skills.Values.Count(skill => skill.Ends is not null);

    public void GoOn(DateTime now)
    {
        foreach (var skill in Skills.Values.Where(skill => skill.Ends <= now + Account.Tolerance))
        {
            skill.Finish();
            skill.JustFinished = true;
        }
    }
}
