namespace Game.App;

/// <summary>Passes on what the clips of the loading overlay call.</summary>
public sealed class LoadingEvents : Component
{
    public TweenPlayer tweenFullscreen = null!, tweenPanel = null!;

    public void IntroAnimEvent() => Play(forward: true);
    public void OutroAnimEvent() => Play(forward: false);
    public void OnIntroFinished() => LoadingScreenHelper.Instance.OnIntroFinished();
    public void OnOutroFinished() => LoadingScreenHelper.Instance.OnOutroFinished();

    void Play(bool forward)
    {
        tweenFullscreen.Play(forward);
        tweenPanel.Play(forward);
    }
}
