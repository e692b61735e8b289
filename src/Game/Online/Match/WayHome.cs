using Game.Online.Records;
using static Game.Online.KamunoAPIResponseHelper;
using static Protocol.KamunoAPIBackendTypes;

namespace Game.Online;

/// <summary>Leads from the stadium of an online match back to the menu, and tells the player there how it ended.</summary>
static class WayHome
{
    /// <summary>Real seconds for which the player waits to hear whether a broken-off match is his.</summary>
    const float Patience = 5;

    /// <summary>The server is asked meanwhile whether it has counted the match, for only then are there points.</summary>
    public static IEnumerator<Wait> AfterFullTime(OnlineMatchMNGv2 manager, ResultType result)
    {
        bool isCounted = false, isSceneOver = false;
        ZVBaseAPIClientMNG.Instance.GetCurrentMatch(CreateResponseHelper<MatchAPIDataMessageV2>(
            answer => isCounted = answer.Match.EndStatus == MatchEndDescription.NORMAL, null));
        MatchMNG.Instance.OnlineMatchEnd(result, () => isSceneOver = true);
        yield return Wait.Until(() => isSceneOver);
        yield return manager.Run(LoadMenu(manager));
        var goals = $"{manager.Score.HomeGoals} - {manager.Score.AwayGoals}";
        var points = Texts.Get(isCounted ? $"K_Online{result}Text" : "K_OnlineNotCounted");
        Tell($"{OnlineMatchINFO.CreatorPlayerName}  {goals}  {OnlineMatchINFO.RivalPlayerName}\n{points}", $"K_Online{result}");
    }

    /// <param name="notice">The key of what the player is told. None when he has cancelled himself.</param>
    public static IEnumerator<Wait> AfterBreakOff(OnlineMatchMNGv2 manager, string? notice)
    {
        MatchMNG.Instance.EndOnlinePlay();
        yield return manager.Run(LoadMenu(manager));
        if (notice is null) yield break;
        // Only now: by this time the other game has told the server too, if it was the line that broke.
        var end = Clock.Real + Patience;
        MatchEndDescription? told = null;
        ZVBaseAPIClientMNG.Instance.GetCurrentMatch(CreateResponseHelper<MatchAPIDataMessageV2>(
            answer => told = answer.Match.EndStatus, (_, _) => told = MatchEndDescription.NONE));
        yield return Wait.Until(() => told is not null || Clock.Real > end);
        Tell(told == MatchEndDescription.RAGEQUIT ? "K_OnlineRivalLeft" : notice, "K_OnlineAbandoned");
    }

    static IEnumerator<Wait> LoadMenu(OnlineMatchMNGv2 manager)
    {
        ReplayMNG.Instance.EnableReplay();
        MatchMNG.Instance.Leave();
        yield return Wait.Until(() => LoadingScreenHelper.Instance.IsCovered);
        // Hides the search's overlay, which is still up if the match broke off while the stadium was loading.
        manager.OnMatchCancelledCallback.Raise();
        // The menu's loader clears this flag. The online match has overwritten MatchINFO, so the career's next match is set up again.
        yield return Wait.Until(() => !OnlineMatchINFO.OnlineMatchStarted);
        ZVGameManager.Instance.ConfigureNextMatch();
        yield return Wait.Until(() => !LoadingScreenHelper.Instance.IsLoading);
    }

    static void Tell(string text, string title) => ZVPopUpMNG.Instance.ShowNotice(text, title);
}
