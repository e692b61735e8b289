namespace Game.Presentation;

/// <summary>An icon on its way to a counter: first pushed aside, then drawn to its goal faster and faster, where it ends.</summary>
public sealed class TravelingParticle : Component
{
    /// <summary>Interface units in the length that all speeds are told in.</summary>
    const float HalfScreen = 960;
    const float Arrived = 1e-5f * HalfScreen;

    static readonly List<TravelingParticle> allParticles = [];

    public Vector3 velocity, end;
    public float speed = 3.5f, minScale = 0.5f, scaleReductionSpeed = 3, delayScaleReduction = 0.35f;

    float counter;
    Vector3 position;

    [OnRestart]
    static void Forget() => allParticles.Clear();

    public static void ClearAll()
    {
        foreach (var particle in allParticles) particle.Object.Destroy();
        allParticles.Clear();
    }

    /// <summary>A copy of an icon with its middle at a place of the screen.</summary>
    internal static SceneObject PlaceIcon(Template template, SceneObject parent, Vector3 place)
    {
        var icon = parent.Add(template);
        // A widget knows its middle only once it has been arranged.
        (icon as Widget)?.Reposition();
        icon.Position = place with { Z = 0 };
        return icon;
    }

    /// <summary>Into any direction of the screen, at any speed up to the given one.</summary>
    internal static Vector3 RandomPush(float mostSpeed)
    {
        var speed = MathF.Sqrt(Dice.Fraction()) * mostSpeed;
        var (sin, cos) = MathF.SinCos(Dice.Between(0, MathF.Tau));
        return new(cos * speed, sin * speed, 0);
    }

    protected override void Created()
    {
        allParticles.Add(this);
        position = Object.Position;
    }

    protected override void Destroyed() => allParticles.Remove(this);

    protected override void Frame()
    {
        var seconds = Clock.Frame;
        counter += seconds;
        if (counter < 1) position += velocity * HalfScreen * seconds * (1 - counter);
        MoveTowardsEnd(seconds * speed * HalfScreen * (counter < 1 ? counter : counter * counter));
        Object.Position = position;
        if (Vector3.Distance(position, end) < Arrived) Object.Destroy();
        else if (counter > delayScaleReduction && Object.Scale.X > minScale) Object.Scale *= 1 - scaleReductionSpeed * seconds;
    }

    void MoveTowardsEnd(float atMost)
    {
        var way = end - position;
        position = way.Length() <= atMost ? end : position + Vector3.Normalize(way) * atMost;
    }
}
