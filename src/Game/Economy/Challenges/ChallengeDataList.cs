using System.Collections;
using System.Text.Json;

namespace Game.Economy;

/// <summary>The events in the order in which they are shown, with the settings that hold for all of them.</summary>
public sealed class ChallengeDataList : IReadOnlyList<ChallengeData>
{
    public sealed record HeaderChallenge(string TextHeader, string[] IdsChallenge);

    List<ChallengeData> m_listChallengesData = [];
    /// <summary>The latest begin of all, in spite of its name.</summary>
    readonly DateTime m_challengeBeginMostEarlier;

    public ChallengeDataList() { }

    /// <param name="array">The settings, then the events. One that is broken, or that no header names, is left out.</param>
    public ChallengeDataList(Fields array)
    {
        var settings = array.Items.FirstOrDefault();
        (MinLevelLimit, IsEnabledEvents) = (settings["MinLevelLimit"].Whole, settings["IsEnabledEvents"].Flag);
        m_eventHeaders = [.. settings["EventHeaders"].Items.Select(header =>
            new HeaderChallenge(header["TextHeader"].Text, [.. header["IdChallenge"].Items.Select(id => id.Text)]))];
        m_listChallengesData = [.. array.Items.Skip(1).Select(Read).OfType<ChallengeData>()];
        m_challengeBeginMostEarlier = this.Select(data => data.BeginChallengeDate).DefaultIfEmpty().Max();
        m_listChallengesData =
            [.. m_eventHeaders.SelectMany(header => header.IdsChallenge).Select(SearchChallengeDataById).OfType<ChallengeData>()];
        foreach (var data in this) data.Header = GetHeaderEvent(data.IdChallenge);
    }

    public HeaderChallenge[] m_eventHeaders { get; } = [];
    public int MinLevelLimit { get; }
    public bool IsEnabledEvents { get; }
    public int Count => m_listChallengesData.Count;
    public ChallengeData this[int index] => m_listChallengesData[index];

    public ChallengeData? SearchChallengeDataById(string id) => m_listChallengesData.Find(data => data.IdChallenge == id);
    public int SearchChallengeDataIndexById(string id) => m_listChallengesData.FindIndex(data => data.IdChallenge == id);
    public string? GetHeaderEvent(string id) => Array.Find(m_eventHeaders, header => header.IdsChallenge.Contains(id))?.TextHeader;
    public DateTime GetBeginDateOfChallengeMostFar() => m_challengeBeginMostEarlier;
    public string[] GetAllHeaders() => [.. m_eventHeaders.Select(header => header.TextHeader)];
    public ChallengeDataList FilterDataListByEnable() => FilterDataList(ChallengeData.IsEnableEvent);

    /// <summary>The event that he is in stays, also when it is over.</summary>
    public ChallengeDataList FilterDataListByEnableNotCheckChallengePlayer(ChallengePlayerData player) =>
        FilterDataListByChallengePlayerData(ChallengeData.IsEnableEventNotCheckPlayerData, player);

    public ChallengeDataList FilterDataListByChallengePlayerData(
        Func<ChallengeData, ChallengePlayerData, bool> filter, ChallengePlayerData player) => FilterDataList(data => filter(data, player));

    public ChallengeDataList FilterDataList(Predicate<ChallengeData> filter)
    {
        var list = (ChallengeDataList)MemberwiseClone();
        list.m_listChallengesData = m_listChallengesData.FindAll(filter);
        return list;
    }

    /// <summary>Moves the event that he is in to the front. The others keep their order.</summary>
    public void PutFirstChallengePlayerData(ChallengePlayerData player)
    {
        var index = SearchChallengeDataIndexById(player.IdEventChallenge);
        m_listChallengesData = [this[index], .. m_listChallengesData[..index], .. m_listChallengesData[(index + 1)..]];
    }

    public IEnumerator<ChallengeData> GetEnumerator() => m_listChallengesData.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    static ChallengeData? Read(Fields node, int index)
    {
        try
        {
            var data = new ChallengeData(node);
            return FaultOf(data) is { } fault ? throw new FormatException(fault) : data;
        }
        catch (Exception error) when (error is FormatException or JsonException)
        {
            Debugger.LogWarning("JSON", $"Event {index + 1} of the list is left out: {error.Message}");
            return null;
        }
    }

    /// <summary>Nobody may pay for an event whose matches or prizes cannot be had.</summary>
    static string? FaultOf(ChallengeData data)
    {
        if (data.Teams.Length == 0 || data.MaxNumLose < 1) return "it has no opponents, or is lost from the start";
        if (data.IsTeamChoice && data.TeamToChoose.Length < 2) return "it has no teams to choose from";
        var teams = data.Teams.Concat(data.TeamToChoose);
        if (data.Type != ChallengeData.ChallengeType.OWN_TEAM) teams = teams.Append(data.AssignedTeam);
        if (!teams.All(DataManager.Instance.Equipos.ContainsKey)) return "one of its teams is unknown";
        var rewards = data.AreALotOfRewards()
            ? data.FinalRewardJsonList.SelectMany(pack => pack.Items)
            : data.FinalRewardAlt.DefaultIfEmpty(data.FinalReward).Select(name => (Type: data.FinalRewardType, Name: name));
        return rewards.All(reward => ChallengeRewards.Exists(reward.Type, reward.Name)) ? null : "one of its rewards is unknown";
    }
}
