using System.Runtime;

namespace Desktop;

/// <summary>Lets other processors do ahead what the game's own thread would wait for on its way to Home.</summary>
static class WarmUp
{
    /// <summary>The runtime notes in it which methods a start needs, and gets them ready ahead the next time. It may be deleted.</summary>
    const string ProfileFile = "start.profile";

    /// <summary>Returns the reading of the content. Until that has ended, the caller must use no content itself.</summary>
    public static Task Begin(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile(ProfileFile);
        var content = Task.Run(() =>
        {
            GameContent.Read();
            GameContent.ReadAhead();
        });
        Task.Run(Brush.Prepare);
        return content;
    }
}
