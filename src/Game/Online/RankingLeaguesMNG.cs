using Game.Online.Records;
using static Game.Online.KamunoAPIResponseHelper;

namespace Game.Online;

/// <summary>
/// The game server's leagues and their prizes, by the league's identifier. None before they were asked for, and after an error.
/// </summary>
public sealed class RankingLeaguesMNG : Component, ISingle
{
    const string LogTag = "TMP";

    public Dictionary<string, League>? OnlineLeagues { get; set; }
    public Dictionary<string, List<LeagueReward>>? OnlineLeagueRewards { get; set; }

    /// <param name="then">Hears of the answer, whatever it is.</param>
    public void GetLeagues(Action? then = null) => ZVBaseAPIClientMNG.Instance.GetLeaguesList(
        CreateResponseHelper<LeaguesAPIDataMessage>(OnLeaguesSuccess + After<LeaguesAPIDataMessage>(then),
            (code, _) => (OnLeaguesError + After<long>(then))(code)));

    public void GetLeagueRewards(Action? then = null) => ZVBaseAPIClientMNG.Instance.GetAllLeagueRewards(
        CreateResponseHelper<RewardsAPIDataMessage>(OnLegueRewardsSuccess + After<RewardsAPIDataMessage>(then),
            (code, _) => (OnLeagueRewardsError + After<long>(then))(code)));

    static Action<T> After<T>(Action? then) => _ => then?.Invoke();

    public void OnLeaguesSuccess(LeaguesAPIDataMessage data)
    {
        Debugger.Log(LogTag, "OnLeaguesSuccess");
        OnlineLeagues = data.Leagues;
    }

    public void OnLeaguesError(long code)
    {
        Debugger.LogError(LogTag, $"OnLeaguesError: {code}");
        OnlineLeagues = null;
    }

    public void OnLegueRewardsSuccess(RewardsAPIDataMessage rewards)
    {
        Debugger.Log(LogTag, "OnLegueRewardsSuccess");
        OnlineLeagueRewards = rewards.Rewards;
    }

    public void OnLeagueRewardsError(long code)
    {
        Debugger.LogError(LogTag, $"OnLeagueRewardsError: {code}");
        OnlineLeagueRewards = null;
    }
}
