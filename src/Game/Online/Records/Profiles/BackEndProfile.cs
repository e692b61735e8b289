using static Game.Online.KamunoAPIBaseMessage;

namespace Game.Online.Records;

/// <summary>A footballer as the game server knows him. An account can hold several, one of which is its current one.</summary>
public sealed class BackEndProfile
{
    public string? Id { get; set; }
    public string? Name { get; set; }
    public string? CurrentLeagueId { get; set; }
    public string? CurrentMatchId { get; set; }
    /// <summary>The club's number.</summary>
    public string? Club { get; set; }
    public string? ClubName { get; set; }
    public string? Country { get; set; }
    /// <summary>The number of his nation in the game.</summary>
    public string? IngameCountry { get; set; }
    public List<string> LeagueRewards { get; set; } = [];
    public int Views { get; set; }
    public int Likes { get; set; }
    public bool LikedByYou { get; set; }
    public string? FriendCode { get; set; }
    /// <summary>Most points first.</summary>
    public List<Friend> Friends { get; set; } = [];
    public string? ChallengeEvent { get; set; }
    public string? ChallengeEventHistorical { get; set; }
    /// <summary>Whatever the game wants others to see. A list stands here as its JSON text.</summary>
    public Dictionary<string, string> Data { get; set; } = [];

    public static BackEndProfile Of(Fields json) => new()
    {
        Id = json.MustBeObject()["id"].TextOrNone,
        Name = json["name"].TextOrNone,
        CurrentLeagueId = json["currentleagueid"].TextOrNone,
        CurrentMatchId = json["currentmatchid"].TextOrNone,
        Club = json["club"].TextOrNone,
        ClubName = json["clubname"].TextOrNone,
        Country = json["country"].TextOrNone,
        IngameCountry = json["ingamecountry"].TextOrNone,
        LeagueRewards = [.. json["leaguerewards"].Items.Select(reward => reward.Text)],
        Views = json["views"].Whole,
        Likes = json["likes"].Whole,
        LikedByYou = json["likedbyyou"].Flag,
        FriendCode = json["friendcode"].TextOrNone,
        Friends = [.. json["friends"].Items.Select(Friend.Of).OrderDescending()],
        ChallengeEvent = json["challengeevent"].TextOrNone,
        ChallengeEventHistorical = json["challengeeventhistorical"].TextOrNone,
        Data = json["data"].Texts,
    };

    /// <summary>All that a player may say about himself.</summary>
    public string GetJSONizedData() =>
        $"{{\"name\":{Quoted(Name)},\"club\":{Quoted(Club)},\"clubname\":{Quoted(ClubName)},\"country\":{Quoted(Country)},"
        + $"\"ingamecountry\":{Quoted(IngameCountry)},\"data\":{DictionaryTokeyValueJSONArray(Data)}}}";
}
