namespace Tests.Visual;

/// <summary>The same popups in a wide window, in German.</summary>
sealed class WidePopUpScene : PopUpScene
{
    protected override void Prepare()
    {
        Resize(1280, 720);
        Texts.Language = "German";
    }
}
