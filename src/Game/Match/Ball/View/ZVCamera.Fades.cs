namespace Game.Match.Ball;

/// <summary>What the camera lays over its picture: the fade, and the veil of a rewind.</summary>
public sealed partial class ZVCamera
{
    const float FadeOutLength = 1.1f, FadeOutHeadStart = 0.1f;

    bool fadingOut, fadingIn;

    /// <summary>Lies over the whole picture.</summary>
    public Widget? Fade { get; set; }
    /// <summary>Shown while a play runs backwards.</summary>
    public Widget? FXQuad { get; set; }

    float FadeAlpha
    {
        get => Fade is { Active: true } ? Fade.Alpha : 0;
        set
        {
            Fade?.Alpha = value;
            Fade?.Active = value > 0;
        }
    }

    /// <summary>The picture appears.</summary>
    public void FadeIn(float time, float delay)
    {
        if (time > 0) Run(FadeInOverTime(time, delay));
        else FadeAlpha = 0;
    }

    /// <summary>The picture goes dark, and the camera stands still.</summary>
    public void FadeOut(float time, float delay)
    {
        Initialized = false;
        if (time > 0) Run(FadeOutOverTime(time, delay));
        else FadeAlpha = 1;
    }

    IEnumerator<Wait> FadeInOverTime(float time, float delay)
    {
        Debugger.Log(LogTag, "Begin fadeIn");
        yield return Wait.RealSeconds(delay);
        while (fadingOut) yield return Wait.NextFrame;
        fadingIn = true;
        var from = FadeAlpha;
        foreach (var share in Ease(time))
        {
            FadeAlpha = Mix(from, 0, share);
            yield return Wait.NextFrame;
        }
        fadingIn = false;
        FadeAlpha = 0;
        Debugger.Log(LogTag, "End fadeIn");
    }

    IEnumerator<Wait> FadeOutOverTime(float time, float delay)
    {
        Debugger.Log(LogTag, "Begin fadeOut");
        yield return Wait.RealSeconds(delay);
        while (fadingIn) yield return Wait.NextFrame;
        fadingOut = true;
        var from = FadeAlpha;
        foreach (var share in Ease(time * FadeOutLength))
        {
            FadeAlpha = Math.Max(from, Mix(from - FadeOutHeadStart, 1, share));
            yield return Wait.NextFrame;
        }
        fadingOut = false;
        FadeAlpha = 1;
        Debugger.Log(LogTag, "End fadeOut");
    }

    /// <summary>A fade that is broken off must not leave the picture dark, or the next one waiting for it.</summary>
    void BreakOffFades()
    {
        StopRoutines(nameof(FadeInOverTime));
        StopRoutines(nameof(FadeOutOverTime));
        fadingIn = fadingOut = false;
        FadeAlpha = 0;
    }

    /// <summary>Veils the picture for some real seconds, or until the ball is ready again.</summary>
    public void RewindFX(float duration)
    {
        Run(ShowRewind(duration));
        SCEvents.Subscribe(SCEventTypes.BallReadyToLaunch, StopRewindFX);
    }

    /// <summary>The view runs back with the play, and its lens opens meanwhile to what it was.</summary>
    IEnumerator<Wait> ShowRewind(float duration)
    {
        FXQuad?.Active = true;
        var from = CurrentFov;
        foreach (var share in Ease(duration))
        {
            if (IsReplayPlaying) Camera.FieldOfView = CurrentFov = Mix(from, fov, share);
            yield return Wait.NextFrame;
        }
        StopRewindFX();
    }

    void StopRewindFX()
    {
        StopRoutines(nameof(ShowRewind));
        FXQuad?.Leave();
        SCEvents.Unsubscribe(SCEventTypes.BallReadyToLaunch, StopRewindFX);
    }
}
