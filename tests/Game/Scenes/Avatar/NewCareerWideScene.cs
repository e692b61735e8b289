namespace Tests.Visual;

/// <summary>The same in a wide window, in German.</summary>
sealed class NewCareerWideScene : NewCareerScene
{
    protected override (int Width, int Height, string Language) Shape => (1280, 720, "German");
}
