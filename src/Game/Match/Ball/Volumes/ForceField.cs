namespace Game.Match.Ball;

/// <summary>Pushes what enters it, and goes on pushing what came in from the front.</summary>
public sealed class ForceField : Component
{
    float dot;
    bool swEnteredFront;

    public bool ExecuteOnlyEnterFront { get; set; } = true;
    /// <summary>Along the axes of the world.</summary>
    public Vector3 Force { get; set; }

    protected override void Created()
    {
        var volume = Get<Collider>();
        volume.Entered += OnEntered;
        volume.Stayed += OnStayed;
        volume.Left += _ => swEnteredFront = false;
    }

    void OnEntered(Collider other)
    {
        dot = DirectionalTrigger.SideOf(Object, other);
        if (ExecuteOnlyEnterFront) CheckEnterDirection(other);
        else swEnteredFront = true;
        ApplyForce(other.Object);
    }

    void OnStayed(Collider other)
    {
        if (!ExecuteOnlyEnterFront || swEnteredFront) other.Body?.AddForce(Force);
    }

    public void CheckEnterDirection(Collider other) => swEnteredFront |= dot >= 0;

    public void ApplyForce(SceneObject t)
    {
        t.AboveOrNone<Body>()?.Push(Force);
        Debugger.Log("TMP", $"{Object.Name} FORCE GUARRA");
    }
}
