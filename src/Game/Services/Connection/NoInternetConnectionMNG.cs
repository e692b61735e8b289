namespace Game.Services;

/// <summary>Opens and closes the overlay that waits for the connection. The game itself uses the popup that also holds a match.</summary>
public sealed class NoInternetConnectionMNG : Component, ISingle
{
    SceneObject? root;

    public void LaunchNoInternetPopup()
    {
        if (root.Exists()) return;
        root = Object.Add<SceneObject>("PopUpRoot");
        root.Add<SceneObject>("NoConnectionOverlay").Active = true;
        root.Active = true;
    }

    public void HideNoInternetPopup() => root?.Destroy();
}
