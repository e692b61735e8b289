namespace Game.Services;

/// <summary>Opens and closes the overlay that waits for the connection. The game itself uses the popup that also holds a match.</summary>
public sealed class NoInternetConnectionMNG : Component, ISingle
{
    SceneObject? PopUpRoot;

    public void LaunchNoInternetPopup()
    {
        if (PopUpRoot.Exists()) return;
        PopUpRoot = Object.Add<SceneObject>(nameof(PopUpRoot));
        PopUpRoot.Add<SceneObject>("PopupNoInternetConnection").Active = true;
        PopUpRoot.Active = true;
    }

    public void HideNoInternetPopup() => PopUpRoot?.Destroy();
}
