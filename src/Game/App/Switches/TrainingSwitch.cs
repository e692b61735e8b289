namespace Game.App;

/// <summary>Goes from the menu to a drill and back.</summary>
static class TrainingSwitch
{
    const float SecondsBeforeMenu = 1;

    static readonly string[] scenes =
        [ZVGameManager.TrainingArtScene, ZVGameManager.MatchGamePlayScene, ZVValues.ZV_TRAINING_GAMEPLAY_SCENE_NAME];

    public static void Enter(ZVGameManager game, int type, int level)
    {
        game.LeaveMenu();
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

    public static IEnumerator<Wait> Leave(ZVGameManager game)
    {
        Scenes.MakeActive(ZVGameManager.GlobalPersistant);
        ZVGameManager.ResumeTime();
        yield return Wait.NextFrame;
        game.Run(LoadingScreenHelper.Instance.LoadingMultipleScenes(scenes));
        yield return Wait.GameSeconds(SecondsBeforeMenu);
        game.LaunchLoadMenu(ZVGameManager.TrainingArtScene);
        yield return Wait.Until(LoadingScreenHelper.Instance.IsLoadFinished);
    }
}
