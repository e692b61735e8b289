namespace Game.App;

/// <summary>Matches and drills: from the menu to the pitch and back.</summary>
public sealed partial class ZVGameManager
{
    const float SecondsBeforeMenuAfterTraining = 1;
    const string TutorialPanel = "/MatchGamePlay_Root/UI Root/MatchGUI/Panel_Match";

    static readonly string[] matchScenes = [MatchArtScene, MatchGamePlayScene, ZVValues.ZV_MATCH_GAMEPLAY_SCENE_NAME];
    static readonly string[] trainingScenes = [TrainingArtScene, MatchGamePlayScene, ZVValues.ZV_TRAINING_GAMEPLAY_SCENE_NAME];

    static bool IsTutorialAt(TutorialSteps step) => TutorialManager.Instance.CurrentStep == step;

    /// <summary>Takes down how things stand before the next match. The relationships come first, for the call-up depends on them.</summary>
    public void ConfigureNextMatch()
    {
        // Asking a finished season for its next match would start the next one.
        if (CompetitionManager.Instance.TemporadaOrNone is { TemporadaJugadorFinalizada: true }) return;
        RelationsINFO.Init(RelacionesMNG.Instance, PlayerMNG.Instance.GetForzarSustituto);
        MatchINFO.InitNewMatch();
        TakeSkills();
    }

    static void TakeSkills()
    {
        var skills = SkillsMNG.Instance;
        PlayerSkillsINFO.Init(skills.GetPower(), skills.GetTechnique(), skills.GetFreekicks(), skills.GetFight(), skills.GetSpeed());
    }

    /// <summary>Leaves the menu for a match. It begins when its scenes have told that they are there.</summary>
    public void StartMatch()
    {
        QualitySystem.Instance.SetMode(QualitySystem.Mode.InGame);
        SoundMNG.Instance.StopMusica();
        // Since the match was configured he may have finished a training or changed his cards.
        TakeSkills();
        // A place on the bench is not served in a challenge.
        if (!ChallengeInfoState.IsBeforeChallengeMatch) PlayerMNG.Instance.GetForzarSustituto = false;
        LeaveMenu();
        Touches.TakesSeveral = true;
        VuruduCore.LoadMatch3DSimulation(ZVValues.ZV_MATCH_GAMEPLAY_SCENE_NAME);
    }

    void LeaveMenu()
    {
        // The routine that loads the pitch runs in the active scene. On a slow machine the menu is gone before it has finished.
        Scenes.MakeActive(GlobalPersistant);
        Overlay.ShowLoading(MainMenuScene);
        OnMenuUnloadCallback.Raise();
    }

    /// <summary>
    /// Starts the career's match. The signal also comes after an unload, and online and hand-made matches start themselves.
    /// </summary>
    public void MatchLoadingFinished()
    {
        if (!ZVMatchGamePlay_LS.InstanceOrNone.Exists() || OnlineMatchINFO.OnlineMatchStarted || MatchMNG.DevelopmentINIT) return;
        MatchINFO.StartMatch(DifficultyMNG.Instance.CalculateResult());
    }

    /// <summary>Leaves a match for the menu, or after the tutorial's match for the choice of a footballer.</summary>
    public IEnumerator<Wait> FinishMatch()
    {
        Scenes.MakeActive(GlobalPersistant);
        ResumeTime();
        Run(Overlay.LoadingMultipleScenes(matchScenes));
        SequenceDB.Instance.SavePlayedSequences();
        if (!IsTutorialAt(TutorialSteps.TutorialMatch) || TutorialManager.Instance.SkipTutorialMenu) LaunchLoadMenu(MatchArtScene);
        else
        {
            yield return Wait.Until(() => !MatchGamePlay_LS.InstanceOrNone.Exists());
            Run(OpenCharacterSelection());
        }
        yield return Wait.Until(Overlay.IsLoadFinished);
    }

    /// <summary>
    /// The account closes the match and answers with the player's new ELO. It knows nothing of one that he had no part in.
    /// </summary>
    IEnumerator<Wait> ReportMatch()
    {
        var player = PlayerMNG.Instance;
        player.EloDelta = 0;
        var hasPlayed = MatchINFO.BossStatus != PlayerMatchState.NotCalled;
        var isWaiting = hasPlayed && !IsTutorialAt(TutorialSteps.SelectTeam) && !MatchMNG.DevelopmentINIT;
        if (isWaiting) PlayfabManager.Instance.OnMatchFinished(TakeRating, onFailed: () => isWaiting = false);
        yield return Wait.Until(() => !isWaiting);
        OnMatchUnloadCallback.Raise();
        AdNeededOnMainNav = true;

        void TakeRating(ZVMatchResult answer)
        {
            player.Elo = answer.CurrentElo;
            player.EloDelta = answer.EloDelta;
            Debugger.Log("PLAYFAB", $"EloDelta: {answer.EloDelta} - CurrentElo:{answer.CurrentElo}");
            isWaiting = false;
        }
    }

    public static IEnumerator<Wait> OpenCharacterSelection()
    {
        Scenes.Load(CharacterSelectionScene);
        yield return Wait.NextFrame;
        Scenes.MakeActive(CharacterSelectionScene);
        Overlay.SetLoadFinished();
    }

    public IEnumerator<Wait> StartMatchTuto()
    {
        yield return Run(Load(matchScenes));
        Overlay.SetLoadFinished();
        QualitySystem.Instance.SetMode(QualitySystem.Mode.InGame);
        yield return Wait.Until(Overlay.IsTimeFinished);
        EnterPitch();
        OnMatchLoadCallback.Raise();
        if (!IsTutorialAt(TutorialSteps.TutorialMatch)) yield break;
        yield return Run(MatchMNG.Instance.StartTutorialMatch());
        Scenes.Root.Find(TutorialPanel).Active = false;
        TutorialManager.Instance.HandleTutorialMatch(false);
    }

    /// <summary>Leaves the menu for an online match, without an overlay.</summary>
    public void StartOnlineMatch(Action? onSceneLoaded)
    {
        QualitySystem.Instance.SetMode(QualitySystem.Mode.InGame);
        SoundMNG.Instance.StopMusica();
        OnMenuUnloadCallback.Raise();
        Touches.TakesSeveral = true;
        Run(OpenOnlineMatch(onSceneLoaded));
    }

    IEnumerator<Wait> OpenOnlineMatch(Action? onSceneLoaded)
    {
        yield return Run(Load(matchScenes));
        Scenes.Unload(MainMenuScene);
        yield return Wait.NextFrame;
        EnterPitch();
        onSceneLoaded?.Invoke();
    }

    static void EnterPitch()
    {
        VuruduCore.BringHaze();
        Scenes.MakeActive(MatchArtScene);
        MatchGamePlay_LS.Instance.OnLoad();
    }

    /// <param name="type">1 is technique, 2 free kicks, anything else power.</param>
    public void StartTraining(int type, int level)
    {
        LeaveMenu();
        var drill = type switch
        {
            1 => SCTypes.TrainingType.Tecnica,
            2 => SCTypes.TrainingType.TirosLibres,
            _ => SCTypes.TrainingType.Potencia,
        };
        var kits = MaterialsMNG.Instance;
        kits.SetTrainingTshirt();
        VuruduCore.LaunchSequence(new()
        {
            sequenceType = SCSequenceType.TrainingGamePlay,
            sequenceJson = SequenceDB.Instance.GetTrainingSequence(drill.ToString(), level),
            friendClothesType = kits.FriendClothesType,
            friendShirtColor1 = kits.FriendTShirt1Color,
            friendShirtColor2 = kits.FriendTShirt2Color,
            friendPantsColor = kits.FriendPantsColor,
        }, null, ZVValues.ZV_TRAINING_GAMEPLAY_SCENE_NAME);
    }

    public void FinishTraining() => Run(LeaveTraining());

    IEnumerator<Wait> LeaveTraining()
    {
        Scenes.MakeActive(GlobalPersistant);
        ResumeTime();
        yield return Wait.NextFrame;
        Run(Overlay.LoadingMultipleScenes(trainingScenes));
        yield return Wait.GameSeconds(SecondsBeforeMenuAfterTraining);
        LaunchLoadMenu(TrainingArtScene);
        yield return Wait.Until(Overlay.IsLoadFinished);
    }
}
