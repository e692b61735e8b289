namespace Browser;

/// <summary>The part of the window in which the game is seen: its upper left, as large as the scene says.</summary>
sealed class Stage(GameWindow window, int roomBeside)
{
    readonly Album album = new(Artifacts.PathOf("browser"), window);
    Vector2 size;

    /// <summary>Draws the game as it is now. No time passes in it.</summary>
    public void Show()
    {
        window.IsDrawing = true;
        if (size != Window.Size) Fit();
        window.Draw();
        window.IsDrawing = false;
    }

    /// <summary>Returns the file.</summary>
    public string TakePicture(string scene, string name)
    {
        var file = album.Take(Path.Combine(scene, name));
        Show();
        return file;
    }

    void Fit()
    {
        size = Window.Size;
        SetWindowSize((int)size.X + roomBeside, (int)size.Y);
        // The window has its new size only after it has heard the system's answer.
        for (var frame = 0; frame < 3; frame++)
        {
            BeginDrawing();
            EndDrawing();
        }
    }
}
