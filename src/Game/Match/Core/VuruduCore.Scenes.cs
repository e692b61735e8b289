namespace Game.Match.Core;

/// <summary>Loads and unloads what is seen and played in 3D, on top of whatever else is loaded.</summary>
public static partial class VuruduCore
{
    const string MatchArt = "MatchArt", MatchGamePlay = "MatchGamePlay", TrainingArt = "TrainingArt",
        CharacterSelection = "ZVCharacterSelection";

    static string extraSceneToUnload = "";

    /// <summary>Makes the match's scenes ready without a play, so that the first one begins at once.</summary>
    public static void LoadMatch3DSimulation(string extraScene = "")
    {
        current = default;
        StartCoroutine(LoadMatchScenes(extraScene));
    }

    static IEnumerator<Wait> LoadMatchScenes(string extraScene)
    {
        extraSceneToUnload = extraScene;
        var changed = Load(MatchArt);
        if (changed) yield return Wait.NextFrame;
        changed |= Load(MatchGamePlay);
        yield return Wait.NextFrame;
        if (extraScene != "" && Load(extraScene))
        {
            changed = true;
            yield return Wait.NextFrame;
        }
        if (!changed) yield break;
        SCEvents.Notify(SCEventTypes.LoadingFinished);
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        BringHaze();
        Scenes.MakeActive(MatchArt);
        yield return Wait.NextFrame;
        SCEvents.Notify(SCEventTypes.MatchLoadingFinished);
    }

    static IEnumerator<Wait> LoadTrainingScenes(string extraScene)
    {
        extraSceneToUnload = extraScene;
        if (!IsTraining) Load(TrainingArt);
        if (MatchGamePlay_LS.InstanceOrNone is null) Load(MatchGamePlay);
        yield return Wait.NextFrame;
        if (extraScene != "")
        {
            Scenes.Load(extraScene);
            yield return Wait.NextFrame;
        }
        Scenes.MakeActive(TrainingArt);
        SCEvents.Notify(SCEventTypes.LoadingFinished);
    }

    public static void Unload3DSimulation()
    {
        var unloading = StartCoroutine(UnloadMatch3DScenes());
        // The runner may belong to one of these scenes, and must outlive them.
        if (unloading.IsRunning) Scenes.Root.Add(runner!.Object);
    }

    static IEnumerator<Wait> UnloadMatch3DScenes()
    {
        Log.Write("MATCH", "UnloadMatch3DScenes");
        yield return Wait.NextFrame;
        foreach (var scene in new[] { IsTraining ? TrainingArt : MatchArt, MatchGamePlay, extraSceneToUnload })
            if (Scenes.IsLoaded(scene))
            {
                Scenes.Unload(scene);
                yield return Wait.NextFrame;
            }
        runner!.Object.Destroy();
        SCEvents.Notify(SCEventTypes.MatchLoadingFinished);
    }

    public static void LoadCharacterSelection(Action? callback = null) => StartCoroutine(OpenCharacterSelection(callback));
    public static void UnloadCharacterSelection(Action? callback = null) => StartCoroutine(CloseCharacterSelection(callback));

    static IEnumerator<Wait> OpenCharacterSelection(Action? callback)
    {
        if (Load(CharacterSelection)) yield return Wait.NextFrame;
        Scenes.MakeActive(CharacterSelection);
        callback?.Invoke();
    }

    static IEnumerator<Wait> CloseCharacterSelection(Action? callback)
    {
        if (Scenes.IsLoaded(CharacterSelection))
        {
            Scenes.Unload(CharacterSelection);
            yield return Wait.NextFrame;
        }
        callback?.Invoke();
    }

    /// <summary>Loads a scene, and returns whether there was anything to load.</summary>
    static bool Load(string scene)
    {
        if (Scenes.IsLoaded(scene)) return false;
        Scenes.Load(scene);
        return true;
    }

    /// <summary>A little of the evening sky between the camera and the far stand.</summary>
    public static void BringHaze()
    {
        Air.HasFog = true;
        Air.FogColor = Colors.GetColor(Colors.Fog_01);
        Air.FogStart = 0;
        Air.FogEnd = 1000;
    }
}
