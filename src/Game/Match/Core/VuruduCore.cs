namespace Game.Match.Core;

/// <summary>Starts plays and cut scenes: makes their scenes ready, has the play built, and tells everyone what the running play allows.</summary>
public static partial class VuruduCore
{
    static SCSequenceConfig current;

    /// <summary>A copy. It stays readable after the play, until the next one is launched.</summary>
    public static SCSequenceConfig CurrentSequenceConfig => current;
    public static SCSequenceType SequenceMode => current.sequenceType;
    public static bool UseTimeStop { get => current.useTimeStop; set => current.useTimeStop = value; }
    public static bool SkipGoalReplay => current.skipGoalReplay;
    public static bool SkipCelebration => current.skipCelebration;
    public static bool SkipSlowmo => current.skipSlowmo;
    public static bool ShowShootZone => current.drawShootZone;
    public static bool CantSkipGoalReplay => current.unskippableGoalReplay;
    public static bool IsTutorialMatch { get; set; }
    public static bool IsTraining => Scenes.IsLoaded(TrainingArtScene);
    /// <summary>A play is being tried out, outside a match.</summary>
    public static bool IsSCEditorLauncher => ForceEditorLauncher || SCEditorLauncher.InstanceOrNone is not null;
    public static bool ForceEditorLauncher { get; set; }

    const string TrainingArtScene = "TrainingArt";

    public static void LaunchSequence(SCSequenceConfig config, SequenceCallBack? callback = null, string extraScene = "") { }
    public static void LaunchTransition(SCTransitionConfig config, SequenceCallBack? callback = null, string extraScene = "") { }
    public static void LoadMatch3DSimulation(string extraScene = "") { }
    public static void Unload3DSimulation() { }
    public static void RelaunchCurrentSequence() { }
    public static void StopSequence() { }
    public static void LoadCharacterSelection(Action? callback = null) { }
    public static void UnloadCharacterSelection(Action? callback = null) { }

    [OnRestart]
    static void Reset() => (current, IsTutorialMatch, ForceEditorLauncher) = (default, false, false);
}
