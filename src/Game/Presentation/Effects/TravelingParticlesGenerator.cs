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
        vectorTarget = targetPoint;
        destroy = endDestroy;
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
            counter = 0;
            generated++;
            var icon = TravelingParticle.PlaceIcon(prefab, Object.Parent!, Object.Position);
            icon.Add(new TravelingParticle { velocity = TravelingParticle.RandomPush(startSpeed), end = end() });
        }
        counter = 0;
        generated = 0;
        if (destroy) Object.Destroy();
    }
}
