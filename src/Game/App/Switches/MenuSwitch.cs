namespace Game.App;

/// <summary>Arrives in the menu, and does what is due there after a start, a match or a tryout.</summary>
sealed class MenuSwitch(ZVGameManager game)
{
    static LoadingScreenHelper Overlay => LoadingScreenHelper.Instance;
    static bool IsTeamToBeChosen => TutorialManager.Instance.CurrentStep == TutorialSteps.SelectTeam;

    public IEnumerator<Wait> Load(string fromScene, Action? onFinished)
    {
        yield return game.Run(Open());
        if (game.IsTrial)
        {
            if (fromScene == ZVGameManager.MatchArtScene) yield return game.Run(ReportMatch());
        }
        else if (fromScene == ZVGameManager.MainMenuScene || OnlineMatchINFO.OnlineMatchStarted)
        {
            OnlineMatchMNG.InstanceOrNone?.SetMatchFinished();
            Menu_Production_LS.Instance.ShowMainNavPanel();
        }
        else if (fromScene == ZVGameManager.MatchArtScene)
        {
            yield return game.Run(ReportMatch());
            if (!IsTeamToBeChosen) Menu_Production_LS.Instance.ShowPostMatch(true);
        }
        else if (fromScene == ZVGameManager.SplashScene) yield return game.Run(game.Career.OpenStored());
        yield return Wait.NextFrame;
        Touches.TakesSeveral = false;
        Overlay.SetLoadFinished();
        if (Overlay.IsLoading) yield return Wait.Until(Overlay.IsTimeFinished);
        onFinished?.Invoke();
    }

    public IEnumerator<Wait> Open()
    {
        // The menu is in front of the pitch, and must not be seen before the overlay has covered that.
        if (Overlay.IsLoading) yield return Wait.Until(() => Overlay.IsCovered || !Overlay.IsLoading);
        // A tryout that has started a match shows what came of it.
        if (game.Tryout is null && !Menu_Production_LS.InstanceOrNone.Exists())
            Scenes.Load(game.IsTrial ? ZVGameManager.StartListScene : ZVGameManager.MainMenuScene);
        QualitySystem.Instance.SetMode(QualitySystem.Mode.Cinematic);
        SoundMNG.Instance.PlayBackgroundMusic(SoundMNG.BackGroundMusic.MainMenu);
        yield return Wait.NextFrame;
        game.OnMenuLoadCallback.Raise();
    }

    /// <summary>
    /// The account closes the match and answers with the player's new ELO. It knows nothing of one that he had no part in.
    /// </summary>
    IEnumerator<Wait> ReportMatch()
    {
        var player = PlayerMNG.Instance;
        player.EloDelta = 0;
        var hasPlayed = MatchINFO.BossStatus != PlayerMatchState.NotCalled;
        var isWaiting = hasPlayed && !IsTeamToBeChosen && !MatchMNG.DevelopmentINIT;
        if (isWaiting) PlayfabManager.Instance.OnMatchFinished(TakeRating, onFailed: () => isWaiting = false);
        yield return Wait.Until(() => !isWaiting);
        game.OnMatchUnloadCallback.Raise();
        game.AdNeededOnMainNav = true;

        void TakeRating(ZVMatchResult answer)
        {
            player.Elo = answer.CurrentElo;
            player.EloDelta = answer.EloDelta;
            Debugger.Log("PLAYFAB", $"EloDelta: {answer.EloDelta} - CurrentElo:{answer.CurrentElo}");
            isWaiting = false;
        }
    }
}
