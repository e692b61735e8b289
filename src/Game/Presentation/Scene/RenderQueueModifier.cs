namespace Game.Presentation;

/// <summary>Keeps 3D things in front of a widget or behind it.</summary>
public sealed class RenderQueueModifier : Component
{
    public enum RenderType { FRONT, BACK }

    /// <summary>The place in the order of drawing at which the interface begins.</summary>
    const int InterfaceQueue = 3000;

    public Widget? m_target;
    public RenderType m_type;
    List<Drawable> _renderers = [];
    int _lastQueue;

    protected override void Started() => _renderers = [.. Object.All<Drawable>()];

    protected override void LateFrame()
    {
        if (!m_target.Exists() || m_target.Root is not { } screen) return;
        var queue = InterfaceQueue + screen.Order + (m_type == RenderType.FRONT ? 1 : -1);
        if (queue == _lastQueue) return;
        _lastQueue = queue;
        foreach (var renderer in _renderers.Where(renderer => renderer.Exists())) renderer.OwnMaterial().Order = queue;
    }
}
