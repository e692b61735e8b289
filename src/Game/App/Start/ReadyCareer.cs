namespace Game.App;

/// <summary>A career for which nobody is asked anything: for authors and tests.</summary>
public sealed record ReadyCareer(string Name = "Alex Moreno", int Nation = ReadyCareer.Spain)
{
    public const int Spain = 175;

    /// <summary>Unless one is named, the first that a new player of that nation is offered.</summary>
    public int Club
    {
        get => field != 0 ? field :
            ProgressionMNG.Instance.FindStartingTeamsByNation(Nation, ZVValues.MAX_INIT_TEAMS) is [var first, ..] ? first.Club.ID
            : throw new ContentException($"nation {Nation} has no club for a beginner");
        init;
    }
}
