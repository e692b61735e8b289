/*
 * Asks the server for the leagues and for their prizes, and keeps each answer in a property that
 * others read. The two requests are independent: each has its own success and error handler and
 * touches only its own property. Hearing joins a pair of handlers with the caller's continuation.
 */
using Game.Online.Records;
using static Game.Online.KamunoAPIResponseHelper;

namespace Game.Online;

/// <summary>
/// The game server's leagues and their prizes, by the league's identifier. None before they were asked for, and after an error.
/// </summary>
public sealed class RankingLeaguesMNG : Component, ISingle
{
    const string LogTag = "TMP";

    /// <summary>
    /// Null and empty differ: null means there is no answer to use, while an empty dictionary is an
    /// answer that named no leagues.
    /// </summary>
    public Dictionary<string, League>? OnlineLeagues { get; set; }
    public Dictionary<string, List<LeagueReward>>? OnlineLeagueRewards { get; set; }

    /// <param name="then">Runs after the answer, also after an error.</param>
    public void GetLeagues(Action? then = null) =>
        ZVBaseAPIClientMNG.Instance.GetLeaguesList(Hearing<LeaguesAPIDataMessage>(OnLeaguesSuccess, OnLeaguesError, then));

    public void GetLeagueRewards(Action? then = null) =>
        ZVBaseAPIClientMNG.Instance.GetAllLeagueRewards(Hearing<RewardsAPIDataMessage>(OnLegueRewardsSuccess, OnLeagueRewardsError, then));

    /// <summary>
    /// The handler runs before the continuation, so the caller's code already finds the property
    /// filled, or null after an error. The error's second argument is dropped.
    /// </summary>
    static KamunoAPIResponseHelper Hearing<T>(Action<T> onSuccess, Action<long> onError, Action? then) where T : KamunoAPIBaseMessage =>
        CreateResponseHelper<T>(answer =>
        {
            onSuccess(answer);
            then?.Invoke();
        }, (code, _) =>
        {
            onError(code);
            then?.Invoke();
        });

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

    /// <summary>
    /// Clears the prizes of an earlier success too, so stale ones are not shown as current. The
    /// leagues stay as they are.
    /// </summary>
    public void OnLeagueRewardsError(long code)
    {
        Debugger.LogError(LogTag, $"OnLeagueRewardsError: {code}");
        OnlineLeagueRewards = null;
    }
}
