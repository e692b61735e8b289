using Game.Testing;
using Tests.Match.Ball;

namespace Tests.Visual;

/// <summary>Films a shot.</summary>
abstract class ShotScene : VisualScene
{
    protected ShotTry Shot { get; private set; } = null!;

    protected abstract void Shoot();

    protected sealed override void Steps()
    {
        Shot = Use(new ShotTry());
        Shoot();
    }

    protected void Begin(SCSequenceConfig request)
    {
        Step("time stops for the swipe");
        Shot.Freeze(ShotTry.InFull(request));
        Still("frozen");
    }

    /// <summary>With a picture of the finger's line just before it is lifted.</summary>
    protected void Aim(Vector3 target, float bulge = 0)
    {
        Step($"swipe to {target}");
        var way = AutoPlayer.WayTo(target, bulge);
        var isKept = false;
        foreach (var _ in Finger.Along(way, 0.25f))
        {
            Running.Frames();
            if (isKept || Touches.First?.Position != way[^1]) continue;
            isKept = true;
            Still("swipe");
        }
    }
}
