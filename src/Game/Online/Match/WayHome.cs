namespace Game.Online;

/// <summary>Leads from the stadium of an online match back to the menu, and tells the player there how it ended.</summary>
static class WayHome
{
    public static IEnumerator<Wait> AfterFullTime(OnlineMatchMNGv2 manager, ResultType result)
    {
        var isSceneOver = false;
        MatchMNG.Instance.OnlineMatchEnd(result, () => isSceneOver = true);
        yield return Wait.Until(() => isSceneOver);
        yield return manager.Run(LoadMenu(manager));
        var score = Verdict.ScoreLine(OnlineMatchINFO.CreatorPlayerName, manager.Score, OnlineMatchINFO.RivalPlayerName);
        Verdict.AskAtHome($"{score}\n{Texts.Get("K_OnlineNotCounted")}", $"K_Online{result}");
    }

    /// <param name="notice">The key of what the player is told. None when he has cancelled himself.</param>
    public static IEnumerator<Wait> AfterBreakOff(OnlineMatchMNGv2 manager, string? notice)
    {
        MatchMNG.Instance.EndOnlinePlay();
        yield return manager.Run(LoadMenu(manager));
        if (Verdict.IsAwaited) Verdict.AskAtHome("K_OnlineUndecided", "K_OnlineAbandoned");
        else if (notice is not null) ZVPopUpMNG.Instance.ShowNotice(notice, "K_OnlineAbandoned");
    }

    static IEnumerator<Wait> LoadMenu(OnlineMatchMNGv2 manager)
    {
        ReplayMNG.Instance.EnableReplay();
        MatchMNG.Instance.Leave();
        yield return Wait.Until(() => LoadingScreenHelper.Instance.IsCovered);
        // Hides the search's overlay, which is still up if the match broke off while the stadium was loading.
        if (!manager.SearchesOn) manager.OnMatchCancelledCallback.Raise();
        // The menu's loader clears this flag. The online match has overwritten MatchINFO, so the career's next match is set up again.
        yield return Wait.Until(() => !OnlineMatchINFO.OnlineMatchStarted);
        ZVGameManager.Instance.ConfigureNextMatch();
        yield return Wait.Until(() => !LoadingScreenHelper.Instance.IsLoading);
    }
}
