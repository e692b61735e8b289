using static Game.Match.Ball.CameraMath;

namespace Game.Match.Ball;

/// <summary>
/// Darkens the picture and brings it back. A fade waits while one in the other direction runs. A fade that is cut off, because its
/// object is switched off or its routine is stopped, jumps to its end.
/// </summary>
public sealed class CameraFade : CameraMove
{
    /// <summary>A fade-out takes this much longer than it is asked to, and its alpha starts this much lower.</summary>
    const float FadeOutLength = 1.1f, FadeOutHeadStart = 0.1f;

    bool fadingOut, fadingIn;

    /// <summary>The dark overlay on the whole picture.</summary>
    public Widget? Fade { get; set; }

    float Alpha
    {
        get => Fade is { Active: true } ? Fade.Alpha : 0;
        set
        {
            if (Fade.OrNone() is not { } overlay) return;
            overlay.Alpha = value;
            overlay.Active = value > 0;
        }
    }

    /// <summary>The picture is dark, or has not wholly come back.</summary>
    public bool IsOn => Alpha > 0;

    public void Clear() => Alpha = 0;

    public void FadeIn(float time, float delay)
    {
        if (time > 0 && Object.ActiveInHierarchy) Run(FadeInOverTime(time, delay));
        else Alpha = 0;
    }

    public void FadeOut(float time, float delay)
    {
        if (time > 0 && Object.ActiveInHierarchy) Run(FadeOutOverTime(time, delay));
        else Alpha = 1;
    }

    IEnumerator<Wait> FadeInOverTime(float time, float delay)
    {
        Debugger.Log(LogTag, "Begin fadeIn");
        try
        {
            yield return Wait.RealSeconds(delay);
            while (fadingOut) yield return Wait.NextFrame;
            fadingIn = true;
            var from = Alpha;
            foreach (var share in Ease(time))
            {
                Alpha = Mix(from, 0, share);
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            fadingIn = false;
            Alpha = 0;
        }
        Debugger.Log(LogTag, "End fadeIn");
    }

    IEnumerator<Wait> FadeOutOverTime(float time, float delay)
    {
        Debugger.Log(LogTag, "Begin fadeOut");
        try
        {
            yield return Wait.RealSeconds(delay);
            while (fadingIn) yield return Wait.NextFrame;
            fadingOut = true;
            var from = Alpha;
            foreach (var share in Ease(time * FadeOutLength))
            {
                Alpha = Math.Max(from, Mix(from - FadeOutHeadStart, 1, share));
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            fadingOut = false;
            Alpha = 1;
        }
        Debugger.Log(LogTag, "End fadeOut");
    }
}
