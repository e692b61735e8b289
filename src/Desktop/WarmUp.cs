using System.Runtime;

namespace Desktop;

/// <summary>Lets other processors do ahead what the game's own thread would wait for on its way to Home.</summary>
static class WarmUp
{
    /// <summary>The runtime notes in it which methods a start needs, and compiles them ahead the next time. It may be deleted.</summary>
    const string ProfileFile = "start.profile";

    public static void Begin(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile(ProfileFile);
        Task.Run(Brush.PrepareIcons);
    }
}
