namespace Game.Match.Ball;

/// <summary>The line under the finger: ribbons over each other, thin at the ball and broad at the finger. It hangs before the camera.
/// When the finger is lifted, the line becomes the way that the ball will fly, and fades.</summary>
public sealed class SwipeLine : Component
{
    /// <summary>Real seconds until a finished line is gone.</summary>
    const float FadeSeconds = 0.35f, FlightFadeSeconds = 0.7f;
    /// <summary>Metres behind the camera's nearest plane at which it hangs, as the finger's points do.</summary>
    const float Depth = 2;
    const int FlightPoints = 32;

    readonly List<Vector3> flight = [], seen = [];
    Line[] ribbons = [];
    Camera view = null!;

    protected override void Created()
    {
        ribbons = [.. Object.All<Line>()];
        SetStrength(0);
    }

    protected override void Started() => view = Object.Parent!.Get<Camera>();

    public void Show(List<Vector3> line)
    {
        flight.Clear();
        StopRoutines();
        SetStrength(1);
        Draw(line);
    }

    /// <summary>From now on the line is the ball's way through the air.</summary>
    public void ShowFlight(BezierPath way)
    {
        flight.Clear();
        for (var i = 0; i <= FlightPoints; i++) flight.Add(way.PointAt(way.Length * i / FlightPoints));
        DrawFlight();
    }

    /// <summary>Drawn anew in each frame, because the view sets off after the ball.</summary>
    void DrawFlight()
    {
        seen.Clear();
        foreach (var place in flight)
            if (view.ToViewport(place).Z > view.Near) seen.Add(view.PointUnder(view.ToScreen(place), view.Near + Depth));
        Draw(seen);
    }

    void Draw(List<Vector3> line)
    {
        foreach (var ribbon in ribbons)
        {
            ribbon.Points.Clear();
            foreach (var point in line) ribbon.Points.Add(Object.ToLocal(point));
        }
    }

    public void End()
    {
        StopRoutines();
        Run(Fade(flight.Count > 0 ? FlightFadeSeconds : FadeSeconds));
    }

    IEnumerator<Wait> Fade(float seconds)
    {
        for (var start = Clock.Real; Clock.Real - start < seconds;)
        {
            SetStrength(1 - (Clock.Real - start) / seconds);
            if (flight.Count > 0) DrawFlight();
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
