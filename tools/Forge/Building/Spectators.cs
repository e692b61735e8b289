namespace Forge.Building;

/// <summary>
/// Everybody who watches: one small picture each, which the shader turns to the camera, dresses and moves.
/// They are listed from the back row to the front, so that each covers those behind,
/// and bay by bay, so that those out of sight cost nothing.
/// </summary>
sealed class Spectators
{
    /// <summary>How readily people leave their seats: 0 only when all do, above 0.5 they never sit down.</summary>
    const float CalmFervour = 0.1f, EndFervour = 0.3f, SingingFervour = 0.75f;
    /// <summary>The shader knows a steward by this fervour.</summary>
    const float Steward = 1;
    const float EmptySeats = 0.05f, PictureHeight = 2;
    /// <summary>Metres from the halfway line.</summary>
    const float ClearOfBenches = 20;

    readonly MeshBuilder shape = new();
    Scatter scatter = new(11);

    public static MeshBuilder On(Tier tier, IReadOnlyList<Bay> bays)
    {
        var people = new Spectators();
        foreach (var (number, bay) in bays.Index())
        {
            people.shape.Slot = number;
            for (var row = tier.Rows - 1; row >= 0; row--) people.FillRow(bay, tier, row);
        }
        return people.shape;
    }

    /// <summary>Stewards along the front wall. The benches are empty: these flat figures do not bear the cameras that pass there.</summary>
    public static MeshBuilder Staff()
    {
        var people = new Spectators();
        foreach (var bay in Bowl.Bays.Where(bay => !bay.IsBehindGoal && MathF.Abs(bay.Left.Z + bay.Right.Z) / 2 > ClearOfBenches))
            people.Add(bay.At(0.62f, new(-1.2f, 0)), bay.Facing, light: 0.8f, Steward);
        return people.shape;
    }

    void FillRow(Bay bay, Tier tier, int row)
    {
        var section = tier.Row(row + 0.4f);
        var width = bay.WidthAt(section);
        var room = width - Tier.AisleWidth - Tier.SeatWidth;
        var seats = (int)(room / Tier.SeatWidth) + 1;
        for (var seat = 0; seat < seats; seat++)
        {
            var fromMiddle = (seat / (seats - 1f) - 0.5f) * room + scatter.Between(-0.1f, 0.1f);
            var isInTunnel = bay.HasTunnel && tier == Tier.Lower && MathF.Abs(fromMiddle) < Touchside.TunnelHalfWidth + 0.3f;
            if (isInTunnel || scatter.Next() < EmptySeats) continue;
            var light = tier.LightOf(row) * scatter.Between(0.86f, 1.08f);
            Add(bay.At(0.5f + fromMiddle / width, section), bay.Facing, light, FervourOf(bay, tier));
        }
    }

    /// <summary>The most fervent fans are those behind the goals, in the lower tier.</summary>
    float FervourOf(Bay bay, Tier tier)
    {
        if (bay.Side != Side.End) return CalmFervour * scatter.Next();
        return tier == Tier.Lower && scatter.Next() < 0.3f ? SingingFervour : EndFervour * scatter.Next();
    }

    /// <summary>
    /// Adds one spectator. His colour's red and green are random numbers for the shader. His upper corners are raised only so that the
    /// bay's bounding sphere includes them.
    /// </summary>
    void Add(Vector3 feet, Vector3 facing, float light, float fervour)
    {
        var traits = (SKColor)new SKColorF(scatter.Next(), scatter.Next(), light, fervour);
        shape.Sheet(1, 1, (across, up) => new(feet + Vector3.UnitY * up * PictureHeight, new(across, up), traits, facing));
    }
}
