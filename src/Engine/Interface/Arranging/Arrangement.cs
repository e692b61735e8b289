namespace Engine.Interface;

/// <summary>A way of putting a widget's parts beside each other: what room they need, and where each then goes.</summary>
abstract class Arrangement(Look look)
{
    /// <summary>That of the widget whose parts are arranged.</summary>
    protected Look Look => look;

    /// <summary>Across the flow: the share of the free room that lies before a child.</summary>
    protected float Side => look.Align switch { Align.Start => 0, Align.End => 1, _ => 0.5f };

    /// <summary>"Exact" means that the width is settled.</summary>
    public abstract SKSize Measure(List<Widget> children, float width, bool exact);

    public abstract void Place(List<Widget> children, SKRect inner);

    protected float Gaps(List<Widget> children) => look.Gap * (children.Count - 1);

    /// <summary>Along the flow: where the first child begins, and what lies between two.</summary>
    protected (float Start, float Gap) Justified(float start, float free, int count) => look.Justify switch
    {
        Justify.Center => (start + free / 2, look.Gap),
        Justify.End => (start + free, look.Gap),
        Justify.Apart when count > 1 && free > 0 => (start, look.Gap + free / (count - 1)),
        _ => (start, look.Gap),
    };
}
