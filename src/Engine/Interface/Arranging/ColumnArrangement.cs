namespace Engine.Interface;

/// <summary>One part below the other.</summary>
sealed class ColumnArrangement(Look look) : Arrangement(look)
{
    public override SKSize Measure(List<Widget> children, float width, bool exact)
    {
        var sizes = children.ConvertAll(child => child.Measure(width, exact && Stretches(child)));
        return new(sizes.Max(size => size.Width), sizes.Sum(size => size.Height) + Gaps(children));
    }

    public override void Place(List<Widget> children, SKRect inner)
    {
        var heights = ShareHeight(children, inner.Size);
        var (top, gap) = Justified(inner.Top, free: inner.Height - heights.Sum() - Gaps(children), children.Count);
        foreach (var (child, height) in children.Zip(heights))
        {
            var width = child.Measure(inner.Width, Stretches(child)).Width;
            var side = Look.Align == Align.Auto && !Stretches(child) ? 0 : Side;
            child.PlaceAt(SKRect.Create(inner.Left + (inner.Width - width) * side, top, width, height));
            top += height + gap;
        }
    }

    /// <summary>Each child what it needs, the rest to those that fill. What is lacking is taken from those that fit.</summary>
    float[] ShareHeight(List<Widget> children, SKSize room)
    {
        var heights = children.Select(child => child.FillsDown > 0 ? 0 : Needed(child)).ToArray();
        var free = room.Height - heights.Sum() - Gaps(children);
        for (var i = 0; i < heights.Length && free < 0; i++)
        {
            var givenUp = children[i].Look.Height.Fits ? Math.Min(heights[i], -free) : 0;
            (heights[i], free) = (heights[i] - givenUp, free + givenUp);
        }
        var shares = children.Sum(child => child.FillsDown);
        foreach (var (i, child) in children.Index())
            if (child.FillsDown > 0) heights[i] = child.Look.WithinHeights(free * child.FillsDown / shares);
        return heights;

        float Needed(Widget child) =>
            child.Look.Height.Part > 0 ? room.Height * child.Look.Height.Part : child.Measure(room.Width, Stretches(child)).Height;
    }

    /// <summary>Whether a child takes the whole width.</summary>
    bool Stretches(Widget child) =>
        child.FillsAcross > 0 || child is { HasNoWidth: true } and not Icon && Look.Align is Align.Auto or Align.Stretch;
}
