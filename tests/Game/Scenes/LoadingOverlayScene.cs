namespace Tests.Visual;

/// <summary>What covers the way from one scene to another, and the small panel that waits.</summary>
sealed class LoadingOverlayScene : VisualScene
{
    static LoadingScreenHelper Overlay => LoadingScreenHelper.Instance;

    protected override void Steps()
    {
        Open("Global_Persistant");
        Overlay.ShowLoading();
        Until("the screen is covered", () => Overlay.IsCovered);
        Picture("covered");
        Resize(1280, 720);
        Picture("covered and wide");
        Overlay.SetLoadFinished();
        Until("the overlay has left", () => !Overlay.IsLoading);
        LoadingScreen.ShowLS();
        Seconds(0.5f);
        Check("the panel says that the game waits", () => Sight.PlaceOf("Label_Loading") is not null);
        Picture("waiting");
    }
}
