namespace Tests.Visual;

sealed class WideMinigameLessonsScene : MinigameLessonsScene
{
    protected override void ShapeWindow() => Resize(1280, 720);
}
