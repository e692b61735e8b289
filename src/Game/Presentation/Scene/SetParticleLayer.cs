namespace Game.Presentation;

/// <summary>Draws an effect before or after others, with a material of its own.</summary>
public sealed class SetParticleLayer : Component
{
    /// <summary>Higher ones are drawn later.</summary>
    public int renderQueue = 3010;
    /// <summary>Set it after a change: the next frame takes it over.</summary>
    public bool bRecalculate;

    public Material? mMat { get; private set; }

    protected override void Started() => Recalculate();

    protected override void Frame()
    {
        if (!bRecalculate) return;
        bRecalculate = false;
        Recalculate();
    }

    void Recalculate()
    {
        if (GetOrNone<Drawable>() is not { } renderer) return;
        mMat = renderer.Material.Copy();
        mMat.Order = renderQueue;
        renderer.Material = mMat;
    }
}
