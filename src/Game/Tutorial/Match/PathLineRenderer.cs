namespace Game.Tutorial;

/// <summary>A line on the pitch that shows a swipe, from just before the ball to its target.</summary>
public sealed class PathLineRenderer : Component
{
    const float MetresBeforeBall = 0.2f;

    [Child(".")] readonly Line lineRenderer = null!;

    Vector3 from, to;

    public int Steps { get; set; } = 10;
    /// <summary>The share of its length by which it bulges to the right.</summary>
    public float Bend { get; set; }

    public void CreateLine(Vector3 startPos, Vector3 endPos)
    {
        (from, to) = (startPos + (endPos - startPos).Unit() * MetresBeforeBall, endPos);
        DrawPath();
    }

    public void DrawPath()
    {
        lineRenderer.Points.Clear();
        for (var step = 0; step <= Steps; step++) lineRenderer.Points.Add(At(step / Math.Max(1f, Steps)));
    }

    /// <summary>Draws the line in the next frame.</summary>
    public IEnumerator<Wait> ConfigureLine(Vector3 startPos, Vector3 endPos)
    {
        yield return Wait.NextFrame;
        CreateLine(startPos, endPos);
    }

    /// <param name="share">Of the way, from 0 to 1.</param>
    public Vector3 At(float share) =>
        Vector3.Lerp(from, to, share) + new Vector3(to.Z - from.Z, 0, from.X - to.X) * Bend * MathF.Sin(share * MathF.PI);
}
