namespace Forge.Building;

/// <summary>Banks of lamps that hang from the roof's edge, and the glare around each.</summary>
static class Floodlights
{
    const float BankWidth = 4.6f, BankHeight = 1.5f, GlareRadius = 8.5f;

    static readonly Section bottom = Bowl.RoofEdge.Moved(back: -0.2f, up: -0.5f), top = bottom.Moved(back: -0.6f, up: BankHeight);

    /// <summary>The stadium's bays that carry a bank.</summary>
    public static IEnumerable<Bay> OnRoof => Bowl.Bays.Where((_, number) => number % 2 == 1);

    public static MeshBuilder Lamps(IEnumerable<Bay> carriers)
    {
        var shape = new MeshBuilder();
        foreach (var bay in carriers)
        {
            var half = BankWidth / 2 / bay.WidthAt(bottom);
            shape.Band(bay, new(bottom, SKColors.White), new(top, SKColors.White), new(6, 2), 0.5f - half, 0.5f + half);
            var hood = new Rim(top, SKColors.White.Dimmed(0.6f));
            shape.Band(bay, hood, hood with { Section = top.Moved(back: 1.2f, up: -0.2f) }, from: 0.5f - half, to: 0.5f + half);
        }
        return shape;
    }

    /// <summary>All corners of a glare lie in its middle. The shader spreads them by their spot, in metres, facing the camera.</summary>
    public static MeshBuilder Glare(IEnumerable<Bay> carriers)
    {
        var shape = new MeshBuilder();
        foreach (var bay in carriers)
        {
            var middle = bay.At(0.5f, bottom.Towards(top, 0.5f));
            var shining = Vector3.Normalize(bay.Facing - Vector3.UnitY * 0.4f);
            shape.Sheet(1, 1, (across, up) => new(middle, new Vector2(across * 2 - 1, up * 2 - 1) * GlareRadius, SKColors.White, shining));
        }
        return shape;
    }
}
