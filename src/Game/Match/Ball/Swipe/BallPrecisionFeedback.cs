namespace Game.Match.Ball;

/// <summary>A marker for how far a shot may stray. Shots go where they are aimed, so it stays hidden.</summary>
public sealed class BallPrecisionFeedback : Component
{
    public Vector3 m_targetScale { get; set; } = Vector3.One;

    public void Show(float error, Vector3 pathEnd, SwipeMode swipeMode) { }
    public void Hide() { }

    /// <summary>Lets the marker grow.</summary>
    public IEnumerator<Wait> Animate(float time, float delay)
    {
        if (delay > 0) yield return Wait.RealSeconds(delay);
        var from = Object.Scale;
        for (var start = Clock.Real; Clock.Real - start < time;)
        {
            Object.Scale = Vector3.Lerp(from, m_targetScale, KMath.EasingOut_Sin((Clock.Real - start) / time));
            yield return Wait.NextFrame;
        }
        Object.Scale = m_targetScale;
    }
}
