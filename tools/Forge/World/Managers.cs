namespace Forge.World;

/// <summary>The managers that seasons need, without the rest of the game.</summary>
static class Managers
{
    static readonly string[] scenes = ["Global_App", "Global_Career", "Global_Economy", "Global_Match"];

    public static void Load()
    {
        foreach (var scene in scenes) if (!Scenes.IsLoaded(scene)) Scenes.Load(scene);
    }
}
