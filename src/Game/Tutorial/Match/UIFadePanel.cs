namespace Game.Tutorial;

/// <summary>
/// A panel that fades in, stays for a while or until a click, and fades out. Its listeners are told when the fade-out begins.
/// </summary>
public sealed class UIFadePanel : Component
{
    /// <summary>The second is enough to look at the four pictures of a page.</summary>
    const float SecondsWithoutTaps = 0.5f, SecondsShown = 8;

    [Child("Base_Collider")] readonly Tween panelTweens = null!;

    public Signal OnFadeEndCallback = new();

    public void AddOnFinishListener(Action listener) => OnFadeEndCallback += listener;

    public void BeginFadeIn()
    {
        Object.Active = true;
        panelTweens.Restart();
        Run(Show());
    }

    /// <summary>Real time: the match behind it may stand still. A first click completes the fade, a second one ends the stay.</summary>
    IEnumerator<Wait> Show()
    {
        yield return Wait.RealSeconds(SecondsWithoutTaps);
        yield return Wait.Until(() => !panelTweens.IsPlaying || Touches.Began);
        FinishFade();
    }

    public void FinishFade()
    {
        panelTweens.Finish();
        Run(Stay());
    }

    IEnumerator<Wait> Stay()
    {
        var end = Clock.Real + SecondsShown;
        yield return Wait.NextFrame;
        yield return Wait.Until(() => Clock.Real >= end || Touches.Began);
        BeginFadeOut();
    }

    public void BeginFadeOut()
    {
        StopRoutines();
        FadeOut();
        panelTweens.Finished.Once(ClosePanel);
        OnFadeEndCallback.Raise();
    }

    public void FadeOut() => panelTweens.Play(forward: false);
    public void ClosePanel() => Object.Active = false;
}
