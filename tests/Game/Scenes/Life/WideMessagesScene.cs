namespace Tests.Visual;

sealed class WideMessagesScene : MessagesScene
{
    protected override void ShapeWindow()
    {
        Texts.Language = "German";
        Resize(1280, 720);
    }
}
