namespace Game.App;

/// <summary>Goes from the menu to a match and back.</summary>
sealed class MatchSwitch(ZVGameManager game)
{
    const string TutorialPanel = "/MatchGamePlay_Root/UI Root/MatchGUI/Panel_Match";

    static readonly string[] scenes =
        [ZVGameManager.MatchArtScene, ZVGameManager.MatchGamePlayScene, ZVValues.ZV_MATCH_GAMEPLAY_SCENE_NAME];

    static LoadingScreenHelper Overlay => LoadingScreenHelper.Instance;
    static bool IsTutorialMatch => TutorialManager.Instance.CurrentStep == TutorialSteps.TutorialMatch;

    public void Enter()
    {
        PrepareDevice();
        // Since the match was configured he may have finished a training or changed his cards.
        ZVGameManager.TakeSkills();
        // A place on the bench is not served in a challenge.
        if (!ChallengeInfoState.IsBeforeChallengeMatch) PlayerMNG.Instance.GetForzarSustituto = false;
        game.LeaveMenu();
        VuruduCore.LoadMatch3DSimulation(ZVValues.ZV_MATCH_GAMEPLAY_SCENE_NAME);
    }

    static void PrepareDevice()
    {
        QualitySystem.Instance.SetMode(QualitySystem.Mode.InGame);
        SoundMNG.Instance.StopMusica();
        Touches.TakesSeveral = true;
    }

    /// <summary>
    /// Starts the career's match. The signal also comes after an unload, and online and hand-made matches start themselves.
    /// </summary>
    public static void Begin()
    {
        if (!ZVMatchGamePlay_LS.InstanceOrNone.Exists() || OnlineMatchINFO.OnlineMatchStarted || MatchMNG.DevelopmentINIT) return;
        MatchINFO.StartMatch(DifficultyMNG.Instance.CalculateResult());
    }

    public IEnumerator<Wait> EnterTutorial()
    {
        yield return game.Run(Load());
        Overlay.SetLoadFinished();
        QualitySystem.Instance.SetMode(QualitySystem.Mode.InGame);
        yield return Wait.Until(Overlay.IsTimeFinished);
        StepOntoPitch();
        game.OnMatchLoadCallback.Raise();
        if (!IsTutorialMatch) yield break;
        yield return game.Run(MatchMNG.Instance.StartTutorialMatch());
        Scenes.Root.Find(TutorialPanel).Active = false;
        TutorialManager.Instance.HandleTutorialMatch(false);
    }

    public void EnterOnline(Action? onSceneLoaded)
    {
        PrepareDevice();
        game.OnMenuUnloadCallback.Raise();
        game.Run(OpenOnline(onSceneLoaded));
    }

    IEnumerator<Wait> OpenOnline(Action? onSceneLoaded)
    {
        yield return game.Run(Load());
        Scenes.Unload(ZVGameManager.MainMenuScene);
        yield return Wait.NextFrame;
        StepOntoPitch();
        onSceneLoaded?.Invoke();
    }

    static IEnumerator<Wait> Load()
    {
        foreach (var scene in scenes)
        {
            Scenes.Load(scene);
            yield return Wait.NextFrame;
        }
    }

    static void StepOntoPitch()
    {
        VuruduCore.BringHaze();
        Scenes.MakeActive(ZVGameManager.MatchArtScene);
        MatchGamePlay_LS.Instance.OnLoad();
        NameGen_LS.InstanceOrNone?.OnMatchStart();
    }

    public IEnumerator<Wait> Leave()
    {
        Scenes.MakeActive(ZVGameManager.GlobalPersistant);
        ZVGameManager.ResumeTime();
        game.Run(Overlay.LoadingMultipleScenes(scenes));
        SequenceDB.Instance.SavePlayedSequences();
        if (!IsTutorialMatch || TutorialManager.Instance.SkipTutorialMenu) game.LaunchLoadMenu(ZVGameManager.MatchArtScene);
        else
        {
            yield return Wait.Until(() => !MatchGamePlay_LS.InstanceOrNone.Exists());
            game.Run(OpenCharacterSelection());
        }
        yield return Wait.Until(Overlay.IsLoadFinished);
    }

    static IEnumerator<Wait> OpenCharacterSelection()
    {
        Scenes.Load(ZVGameManager.CharacterSelectionScene);
        yield return Wait.NextFrame;
        Scenes.MakeActive(ZVGameManager.CharacterSelectionScene);
        Overlay.SetLoadFinished();
    }
}
