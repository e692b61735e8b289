namespace Browser;

/// <summary>A person at the window: chooses a scene, and steps through it or lets it run.</summary>
sealed class Visit : IAudience
{
    const string ListKeys = "Up, Down and Enter, or a click: open a scene";
    const string SceneKeys = "Space: next step. Right: one frame. Enter: run or stop. Escape: back";

    enum Pace { Stopped, OneFrame, OneStep, Running }

    readonly List<Type> scenes;
    readonly Stage stage;
    readonly SidePanel panel;
    Pace pace;
    int chosen;

    public Visit(GameWindow window, List<Type> scenes)
    {
        this.scenes = scenes;
        stage = new(window, SidePanel.Width);
        panel = new(window);
        TestGame.FrameEnded += AfterFrame;
        SetTargetFPS(60);
    }

    public void Run()
    {
        Window.Resize(new(540, 960));
        if (scenes is [var only]) Watch(only);
        while (!GameWindow.IsClosing)
        {
            panel.Show("Visual scenes", ListKeys, scenes.Select(scene => scene.Name), chosen);
            stage.Show();
            if (IsKeyPressed(KeyboardKey.Down)) chosen = (chosen + 1) % scenes.Count;
            if (IsKeyPressed(KeyboardKey.Up)) chosen = (chosen + scenes.Count - 1) % scenes.Count;
            var clicked = panel.ClickedLine();
            chosen = clicked ?? chosen;
            if (clicked is not null || IsKeyPressed(KeyboardKey.Enter)) Watch(scenes[chosen]);
        }
    }

    void Watch(Type scene)
    {
        panel.Show(scene.Name, SceneKeys, []);
        pace = Pace.Stopped;
        try { Play(scene); }
        catch (OperationCanceledException) { }
    }

    void Play(Type scene)
    {
        try { VisualScene.Run(scene, this); }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Console.Error.WriteLine(error);
            panel.Add($"[FF5D6C]failed: {error.Message}[-]");
            Stop();
        }
    }

    public void BeforeStep(string what)
    {
        panel.Add(what);
        if (pace == Pace.OneStep) Stop();
        else if (pace == Pace.Stopped) WaitForKey();
    }

    public void Checked(string what) => panel.Add($"[54E3B4]checked: {what}[-]");

    public void TakePicture(string scene, string name)
    {
        panel.Add($"[FFD36B]picture: {name}[-]");
        stage.TakePicture(scene, name);
    }

    public void AfterLastStep()
    {
        panel.Add("[54E3B4]passed[-]");
        Stop();
    }

    void AfterFrame()
    {
        stage.Show();
        ReadKeys();
        if (pace is Pace.OneFrame or Pace.Stopped) Stop();
    }

    void Stop()
    {
        pace = Pace.Stopped;
        WaitForKey();
    }

    void WaitForKey()
    {
        while (pace == Pace.Stopped)
        {
            stage.Show();
            ReadKeys();
        }
    }

    /// <summary>A scene is plain code in the middle of its run: only an exception leads out of it.</summary>
    void ReadKeys()
    {
        if (GameWindow.IsClosing || IsKeyPressed(KeyboardKey.Escape)) throw new OperationCanceledException();
        if (IsKeyPressed(KeyboardKey.Space)) pace = Pace.OneStep;
        if (IsKeyPressed(KeyboardKey.Right) || IsKeyPressedRepeat(KeyboardKey.Right)) pace = Pace.OneFrame;
        if (IsKeyPressed(KeyboardKey.Enter)) pace = pace == Pace.Stopped ? Pace.Running : Pace.Stopped;
    }
}
