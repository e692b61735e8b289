namespace Tests.Visual;

/// <summary>
/// Watches a scene in the tests. Its pictures, in artifacts/scenes, show the interface over plain grass: 3D needs the window.
/// </summary>
sealed class NoDisplay : IAudience
{
    public void TakePicture(string scene, string name) => Artifacts.KeepScreens(Artifacts.PathOf($"scenes/{scene}/{name}.png"));
}
