namespace Game.Match.Ball;

/// <summary>The zone as lines on the grass, and the flash that refuses a swipe.</summary>
public sealed partial class ShootZone
{
    /// <summary>The line of low shots is a little narrower than the zone.</summary>
    const float LowLineShare = 0.49f;

    List<Vector3> lineUp = [], lineDown = [];

    Line outlineRenderer = null!, lowShootLineRenderer = null!;
    Model meshRenderer = null!;
    KTweenMaterialParam flash = null!;

    /// <summary>Points on each arc, at least 2.</summary>
    public int Steps { get; set; } = 16;
    /// <summary>The line is drawn up to here: behind the goal it would only confuse.</summary>
    public float DrawnUpToZ { get; set; } = float.PositiveInfinity;
    public bool PlayingFeedback { get; private set; }
    /// <summary>The line around the zone, in the zone's own space.</summary>
    public List<Vector3> Outline { get; } = [];

    protected override void Created()
    {
        outlineRenderer = Get<Line>();
        meshRenderer = Get<Model>();
        meshRenderer.Material = Material.Glow;
        flash = Get<KTweenMaterialParam>();
        flash.material = meshRenderer.OwnMaterial();
        lowShootLineRenderer = Find<Line>("LowShootLine");
        outlineRenderer.IsEnabled = lowShootLineRenderer.IsEnabled = meshRenderer.IsEnabled = false;
    }

    public void UpdateShootZone(bool show, bool useLow)
    {
        Object.DrawWhereItIs();
        UseOutline = show;
        UseLowShoot = show && useLow;
        if (show)
        {
            CalculatePoints();
            ShowOutline();
        }
        else HideOutline();
        if (UseLowShoot) DrawLowShootLine();
        else HideLowShootLine();
        meshRenderer.IsEnabled = show;
        if (!show) return;
        BuildMesh();
        flash.GoTo(1);
    }

    public void ShowOutline() => DrawOutline(lineUp, lineDown);
    public void HideOutline() => outlineRenderer.IsEnabled = false;
    public void HideLowShootLine() => lowShootLineRenderer.IsEnabled = false;

    /// <summary>Works out the inner and the outer arc.</summary>
    public void CalculatePoints()
    {
        lineDown = Arc(MinDist, 0.5f);
        lineUp = Arc(MaxDist, 0.5f);
    }

    List<Vector3> Arc(float distance, float share)
    {
        var arc = new List<Vector3>(Steps);
        for (var i = 0; i < Steps; i++)
            arc.Add(Vector3.Transform(new(0, 0, distance), Turn.Degrees(0, KMath.Remap(i, 0, Steps - 1, -1, 1) * Angle * share, 0)));
        return arc;
    }

    public void DrawOutline(List<Vector3> lineUp, List<Vector3> lineDown)
    {
        Outline.Clear();
        Outline.Add(lineDown[0]);
        Outline.AddRange(lineUp);
        for (var i = lineDown.Count - 1; i > 0; i--) Outline.Add(lineDown[i]);
        Draw(outlineRenderer, Outline);
    }

    public void DrawLowShootLine() => Draw(lowShootLineRenderer, Arc(LowShootDist, LowLineShare));

    void Draw(Line line, List<Vector3> points)
    {
        line.Points.Clear();
        foreach (var point in points) line.Points.Add(Limit(point));
        line.IsEnabled = true;
    }

    /// <summary>Pulls a point behind the limit back along its way from the ball.</summary>
    Vector3 Limit(Vector3 point)
    {
        var place = Object.ToWorld(point);
        if (place.Z <= DrawnUpToZ) return point;
        var from = Object.Position;
        return point * Math.Max(0, (DrawnUpToZ - from.Z) / (place.Z - from.Z));
    }

    /// <summary>Makes the mesh that fills the sector.</summary>
    public void BuildMesh()
    {
        CalculatePoints();
        var points = new Vector3[Steps * 2];
        for (var i = 0; i < Steps; i++)
        {
            points[2 * i] = Limit(lineDown[i]);
            points[2 * i + 1] = Limit(lineUp[i]);
        }
        var triangles = new List<int>();
        for (var a = 1; a < points.Length - 2; a += 2) triangles.AddRange([a - 1, a, a + 1, a, a + 2, a + 1]);
        Vector3[] normals = [.. Enumerable.Repeat(Vector3.UnitY, points.Length)];
        meshRenderer.Mesh = new() { Points = points, Normals = normals, Slots = [[.. triangles]] };
    }

    IEnumerator<Wait> Refuse()
    {
        PlayingFeedback = true;
        BuildMesh();
        meshRenderer.IsEnabled = true;
        Trail.IsEnabled = false;
        flash.Play();
        yield return Wait.RealSeconds(flash.Duration);
        BallController.Instance.OnTouchSwipeCancelled(true);
        Trail.IsEnabled = true;
        meshRenderer.IsEnabled = UseOutline;
        PlayingFeedback = false;
    }

    public void StopFeedbackCoroutine() => StopRoutines(nameof(Refuse));
}
