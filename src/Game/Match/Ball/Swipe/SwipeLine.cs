namespace Game.Match.Ball;

/// <summary>The line under the finger: ribbons over each other, thin at the ball and broad at the finger.
/// It hangs before the camera and fades when the finger is lifted.</summary>
public sealed class SwipeLine : Component
{
    /// <summary>Real seconds until a finished line is gone.</summary>
    const float FadeSeconds = 0.35f;

    Line[] ribbons = [];

    protected override void Created()
    {
        ribbons = [.. Object.All<Line>()];
        SetStrength(0);
    }

    public void Show(List<Vector3> line)
    {
        StopRoutines();
        SetStrength(1);
        foreach (var ribbon in ribbons)
        {
            ribbon.Points.Clear();
            foreach (var point in line) ribbon.Points.Add(Object.ToLocal(point));
        }
    }

    public void End()
    {
        StopRoutines();
        Run(Fade());
    }

    IEnumerator<Wait> Fade()
    {
        for (var start = Clock.Real; Clock.Real - start < FadeSeconds;)
        {
            SetStrength(1 - (Clock.Real - start) / FadeSeconds);
            yield return Wait.NextFrame;
        }
        SetStrength(0);
    }

    void SetStrength(float strength)
    {
        foreach (var ribbon in ribbons)
        {
            ribbon.IsEnabled = strength > 0;
            ribbon.OwnMaterial().Set("_TintColor", new Vector4(1, 1, 1, strength));
        }
    }
}
