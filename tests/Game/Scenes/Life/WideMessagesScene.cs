namespace Tests.Visual;

/// <summary>Every kind of message in a wide window, and in German.</summary>
sealed class WideMessagesScene : MessagesScene
{
    protected override void ShapeWindow()
    {
        Texts.Language = "German";
        Resize(1280, 720);
    }
}
