namespace Game.Tutorial;

/// <summary>Turns a page of the comic when it has been read.</summary>
public sealed class ComicPageStateBehaviour : Component
{
    protected override void Created() => Get<ComicStateBehaviour>().Exit += Turn;

    static void Turn()
    {
        SoundMNG.Instance.SoundCartas();
        TutorialManager.Instance.GoNextPage();
    }
}
