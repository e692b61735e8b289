using System.Diagnostics;
using Game.Testing;

namespace Browser;

/// <summary>A career lived in the window, with real matches and their menus. After each it prints the memory in use.</summary>
sealed class LongCareer(GameWindow window)
{
    /// <summary>Of the game's time. Often enough to show every screen, and few enough pictures for fifty matches in minutes.</summary>
    const float SecondsBetweenPictures = 0.5f;
    /// <summary>Of real time. The window gives freed memory back once a second, and nobody leaves Home sooner than that.</summary>
    static readonly TimeSpan restOnHome = TimeSpan.FromSeconds(1.5);

    float drawnAt;

    public void Live(int matches)
    {
        GameContent.Read();
        window.IsDrawing = false;
        using var life = new Life(seed: 1, isOnPaper: false, frameSeconds: 0.1f);
        TestGame.FrameEnded += DrawIfDue;
        while (life.Person.Matchdays < matches)
        {
            var end = FrameCosts.Begin();
            life.LiveMatchday();
            // Only the harness keeps the log's lines in memory, so they must not count.
            life.Game.Game.ForgetLog();
            Rest();
            Console.WriteLine(end(1));
        }
        TestGame.FrameEnded -= DrawIfDue;
    }

    void DrawIfDue()
    {
        if (Clock.Real - drawnAt < SecondsBetweenPictures) return;
        drawnAt = Clock.Real;
        Draw();
    }

    void Rest()
    {
        var watch = Stopwatch.StartNew();
        while (watch.Elapsed < restOnHome) Draw();
    }

    void Draw()
    {
        window.IsDrawing = true;
        window.Draw();
        window.IsDrawing = false;
    }
}
