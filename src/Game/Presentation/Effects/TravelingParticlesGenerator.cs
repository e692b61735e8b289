namespace Game.Presentation;

/// <summary>Sends icons from its own place to an object or a point.</summary>
public sealed class TravelingParticlesGenerator : Component
{
    public float startSpeed { get; set; } = 1.3f;
    public float itemsPerSeconds { get; set; } = 50;
    public Template prefabItem { get; set; } = null!;
    public SceneObject? target { get; set; }
    public Vector3 vectorTarget { get; set; }
    /// <summary>Whether this object goes when its icons are out.</summary>
    public bool destroy { get; set; }

    float counter;
    int generated;

    public void Generate(int number) => Generate(prefabItem, number);
    public void Generate(Template prefab, int number) => Run(Spawn(prefab, number, () => target!.Position));

    public void Generate(Vector3 targetPoint, int number, bool endDestroy)
    {
        (vectorTarget, destroy) = (targetPoint, endDestroy);
        Run(Spawn(prefabItem, number, () => vectorTarget));
    }

    IEnumerator<Wait> Spawn(Template prefab, int number, Func<Vector3> end)
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (generated >= number) break;
            counter += Clock.Frame;
            if (counter <= 1 / itemsPerSeconds) continue;
            (counter, generated) = (0, generated + 1);
            var icon = Object.Parent!.Add(prefab);
            icon.LocalPosition = Object.LocalPosition;
            icon.Add(new TravelingParticle { velocity = FX.InsideCircle() * startSpeed, end = end() });
        }
        if (destroy) Object.Destroy();
        else (counter, generated) = (0, 0);
    }
}
