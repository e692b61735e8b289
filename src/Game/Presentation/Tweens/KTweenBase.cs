namespace Game.Presentation;

public enum LoopMode { PingPong, Loop }
public enum TimeMode { Unscaled, Normal }

/// <summary>
/// Moves one property of its object from a start to an end value. This class has the time and the events; each kind says what it moves.
/// </summary>
public abstract class KTweenBase : Component
{
    /// <summary>Seconds for one sweep from start to end.</summary>
    public float Duration = 1;
    /// <summary>Real seconds before each forward sweep.</summary>
    public float Delay;
    /// <summary>Progress at which the first sweep after Play starts.</summary>
    public float InitDelta;
    public bool StartIsInit;
    public bool playOnInit = true;
    public bool Reverse;
    public bool loop;
    public LoopMode loopMode;
    public TimeMode timeMode;
    public EasingType EasingFunction;
    /// <summary>The curve for Custom, or the x axis for CustomAxis. The other two are y and z.</summary>
    public Curve CustomCurve = Curve.Straight, CustomCurve2 = Curve.Straight, CustomCurve3 = Curve.Straight;

    public Signal OnEnabled = new(), OnDisabled = new(), OnPlay = new(), OnPlayReverse = new();
    /// <summary>A backward sweep has come to the beginning; a forward one to the end.</summary>
    public Signal OnBegin = new(), OnEndReached = new();

    /// <summary>The eased value that was applied last.</summary>
    protected float delta;
    bool firstLoop, reversing;

    public bool isPlaying { get; private set; }

    public virtual void Init()
    {
        if (playOnInit) Play(Reverse);
    }

    protected abstract void ExecuteTween(float lerpDelta);

    /// <summary>Puts the target at a progress, which is eased first.</summary>
    public virtual void GoTo(float delta)
    {
        this.delta = GetEasedDelta(0, 1, delta);
        ExecuteTween(this.delta);
    }

    protected override void Enabled()
    {
        if (StartIsInit) Init();
        SCEvents.Subscribe(SCEventTypes.SequenceLoaded, Init, once: true);
        OnEnabled.Raise();
    }

    protected override void Disabled()
    {
        SCEvents.Unsubscribe(SCEventTypes.SequenceLoaded, Init);
        OnDisabled.Raise();
    }

    public void Play(bool reverse = false)
    {
        (reverse ? OnPlayReverse : OnPlay).Raise();
        StopRoutines();
        delta = 0;
        firstLoop = false;
        Run(Sweep(Duration, reverse, Delay));
    }

    /// <summary>Goes on with what is left of the time. The next Play starts where this one went on.</summary>
    public void Resume()
    {
        if (isPlaying) return;
        StopRoutines();
        firstLoop = true;
        InitDelta = delta;
        Run(Sweep(Duration * (reversing ? delta : 1 - delta), reversing, 0));
    }

    /// <summary>The target stays as it is.</summary>
    public void Stop()
    {
        StopRoutines();
        isPlaying = false;
    }

    public float GetEasedDelta(float lerpFrom, float lerpTo, float t) => EasingFunction switch
    {
        EasingType.CustomAxis => lerpFrom + (lerpTo - lerpFrom) * t,
        EasingType.Custom => CustomCurve.At(lerpFrom + (lerpTo - lerpFrom) * Math.Clamp(t, 0, 1)),
        _ => KMath.EasedLerp(lerpFrom, lerpTo, t, EasingFunction),
    };

    IEnumerator<Wait> Sweep(float duration, bool reverse, float delay)
    {
        if (delay > 0 && !reverse) yield return Wait.RealSeconds(delay);
        reversing = reverse;
        isPlaying = true;
        var (from, to) = reverse ? (1f, 0f) : (0f, 1f);
        for (var progress = firstLoop ? 0 : InitDelta; progress < 1; progress += FrameTime / duration)
        {
            firstLoop = true;
            delta = GetEasedDelta(from, to, progress);
            ExecuteTween(delta);
            yield return Wait.NextFrame;
        }
        (reverse ? OnBegin : OnEndReached).Raise();
        isPlaying = false;
        delta = GetEasedDelta(from, to, 1);
        ExecuteTween(delta);
        if (loop) Repeat();
    }

    float FrameTime => timeMode == TimeMode.Normal ? Clock.Frame : Clock.RealFrame;

    void Repeat()
    {
        var back = loopMode == LoopMode.PingPong && !reversing;
        if (loopMode == LoopMode.Loop) delta = 0;
        // Set here too for a first sweep that began at its end and ran no frame. Otherwise it would restart for ever.
        firstLoop = true;
        Run(Sweep(Duration, back, Delay));
    }
}
