using Engine.Testing;

namespace Desktop;

/// <summary>One run of the game in its window: loads, plays until it is closed, and saves.</summary>
sealed class Session(Options options, GameWindow window)
{
    /// <summary>With a script all frames take this long, so that the same script gives the same game.</summary>
    const float ScriptFrame = 1 / 60f;
    readonly Album album = new(options.Pictures, window);
    Script? script;
    LogLine? failure;
    float owed;

    public int Run()
    {
        Log.Written += Hear;
        if (options.Script is { } file)
        {
            script = new(file, File.ReadAllText(file), name => album.Take(name));
            window.TakesInput = false;
        }
        GameContent.Read();
        GameLaunch.Begin(options.Scene);
        while (!GameWindow.IsClosing && script is not { HasQuit: true } && (script is null || failure is null)) Advance();
        Window.Closing.Raise();
        if (script is null || failure is null) return 0;
        Console.Error.WriteLine($"Touchline: {failure}");
        return 1;
    }

    void Advance()
    {
        window.Listen();
        SetTargetFPS(script is { IsMeasuring: true } ? 0 : Rendering.FrameRate);
        if (script is null or { IsOver: true }) { RunFrame(GetFrameTime() * options.Speed); return; }
        // Some frames for each picture, or some pictures for each frame.
        for (owed += options.Speed; owed >= 1 && !script.IsOver && failure is null; owed--)
        {
            script.Advance();
            window.IsDrawing = owed < 2 || album.IsWaiting;
            RunFrame(ScriptFrame);
        }
    }

    static void RunFrame(float seconds) => Loop.RunFrame(seconds);

    /// <summary>Every exception that was caught so that the game goes on is a line here. While a script runs it ends the game.</summary>
    void Hear(LogLine line)
    {
        if (line.Error is null) return;
        failure ??= line;
        if (script is null) Console.Error.WriteLine(line);
    }
}
