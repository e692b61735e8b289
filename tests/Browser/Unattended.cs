namespace Browser;

/// <summary>Runs scenes in the window as fast as it can, and draws only their pictures.</summary>
sealed class Unattended(GameWindow window) : IAudience
{
    readonly Stage stage = new(window, roomBeside: 0);

    /// <summary>Returns whether all passed.</summary>
    public bool Run(List<Type> scenes)
    {
        window.IsDrawing = false;
        return scenes.Count(Passes) == scenes.Count;
    }

    bool Passes(Type scene)
    {
        try
        {
            VisualScene.Run(scene, this);
            return true;
        }
        catch (Exception error)
        {
            Console.Error.WriteLine($"{scene.Name} failed: {error}");
            return false;
        }
    }

    public void TakePicture(string scene, string name) => Console.WriteLine(stage.TakePicture(scene, name));
}
