namespace Game.Services;

/// <summary>A row of a ranking, as the game shows it.</summary>
public sealed class LeaderboardEntryModel
{
    const string UnknownCountry = "XX";

    readonly LeaderboardEntry m_originalEntry;

    /// <summary>The last part of each tag. Missing when there are no tags.</summary>
    public List<string>? ExtraValues { get; }
    public string PlayerName => m_originalEntry.DisplayName;
    public int Position => m_originalEntry.Position;
    public string PlayfabId => m_originalEntry.AccountId;
    public int StatValue => m_originalEntry.StatValue;
    public LeaderboardEntry OriginalEntry => m_originalEntry;
    public string CountryCode => m_originalEntry.Profile?.Locations.FirstOrDefault() ?? UnknownCountry;

    public LeaderboardEntryModel(LeaderboardEntry entry)
    {
        m_originalEntry = entry;
        if (entry.Profile is { Tags.Count: > 0 } profile) ExtraValues = [.. profile.Tags.Select(tag => tag.Split('.')[^1])];
    }
}
