namespace Game.Match.Ball;

/// <summary>Tells from which side something comes into its volume, and to which side it leaves.</summary>
public sealed class DirectionalTrigger : Component
{
    const string LogTag = "TMP";

    public bool ExecuteEnterFront { get; set; } = true;
    public bool ExecuteEnterBack { get; set; }
    public bool ExecuteExitFront { get; set; }
    public bool ExecuteExitBack { get; set; } = true;

    public Signal<Collider> OnEnterFrontCallback = new(), OnEnterBackCallback = new();
    public Signal<Collider> OnExitFrontCallback = new(), OnExitBackCallback = new();

    protected override void Created()
    {
        var volume = Get<Collider>();
        volume.Entered += OnEntered;
        volume.Left += OnLeft;
    }

    /// <summary>Above 0 when the other one is in front, below 0 when it is behind.</summary>
    internal static float SideOf(SceneObject volume, Collider other)
    {
        var way = other.Object.Position - volume.Position;
        return way == Vector3.Zero ? 0 : Vector3.Dot(volume.Forward, Vector3.Normalize(way));
    }

    void OnEntered(Collider other)
    {
        var side = SideOf(Object, other);
        if (side > 0 && ExecuteEnterFront) Tell(OnEnterFrontCallback, other, "Enter Front");
        else if (side < 0 && ExecuteEnterBack) Tell(OnEnterBackCallback, other, "Enter Back");
    }

    void OnLeft(Collider other)
    {
        var side = SideOf(Object, other);
        if (side > 0 && ExecuteExitFront) Tell(OnExitFrontCallback, other, "Exit Front");
        else if (side < 0 && ExecuteExitBack) Tell(OnExitBackCallback, other, "Exit Back");
    }

    static void Tell(Signal<Collider> crossing, Collider other, string what)
    {
        crossing.Raise(other);
        Debugger.Log(LogTag, $"{what}: {other.Object.Name}");
    }
}
