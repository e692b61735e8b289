namespace Forge.Building;

/// <summary>A slope of seats all around the pitch.</summary>
/// <param name="FrontLight">How much of the floodlight reaches the first row, and the last.</param>
sealed record Tier(Section Front, int Rows, float RowRise, float FrontLight, float BackLight)
{
    public const float RowDepth = 0.85f, SeatWidth = 0.66f, AisleWidth = 1.1f;

    public static Tier Lower { get; } = new(new(0.3f, 1.1f), Rows: 9, RowRise: 0.48f, FrontLight: 0.86f, BackLight: 0.58f);
    public static Tier Upper { get; } = new(new(7.7f, 9.1f), Rows: 14, RowRise: 0.6f, FrontLight: 0.74f, BackLight: 0.34f);

    public Section Back => Row(Rows);

    public Section Row(float row) => Front.Moved(row * RowDepth, row * RowRise);
    public float LightOf(float row) => float.Lerp(FrontLight, BackLight, row / Rows);
}
