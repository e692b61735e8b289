using static Game.Match.Core.SCTypes;

namespace Game.Characters;

/// <summary>What a team wears: two shirt colours in a pattern, and shorts.</summary>
public readonly record struct Kit(SKColorF First, SKColorF Second, SKColorF Shorts, TipoEquipacion Pattern)
{
    /// <summary>Against a shirt that is brighter than this (see KitClash.Magnitude) the third kit is black, else white.</summary>
    const float BrightMagnitude = 1.4f;

    static readonly SKColorF black = new(0, 0, 0), white = new(1, 1, 1);
    static readonly SKColorF lightText = new SKColor(234, 234, 234, 215), darkText = new SKColor(13, 13, 13, 200);

    public static Kit Training { get; } =
        new(Colors.GetColor("#A7ADBCFF"), Colors.GetColor("#FF8C01FF"), Colors.GetColor("#2E3342FF"), TipoEquipacion.Entrenamiento);

    public static Kit HomeOf(EquipoBase team) => new(team.ColorLocal1, team.ColorLocal2, team.ColorPantalon, team.TipoEquipacion);

    /// <summary>The away kit. Its shorts take the shirt's second colour.</summary>
    public static Kit AwayOf(EquipoBase team) =>
        new(team.ColorVisitante1, team.ColorVisitante2, team.ColorVisitante2, team.TipoEquipacion);

    /// <summary>All black or all white, for visitors whose two shirts both look like the home team's.</summary>
    public static Kit ThirdAgainst(EquipoBase home)
    {
        var color = KitClash.Magnitude(home.ColorLocal1) > BrightMagnitude ? black : white;
        return new(color, color, color, TipoEquipacion.Lisa);
    }

    /// <summary>What can be read on a shirt. Green counts as bright.</summary>
    public static SKColorF TextColorOn(SKColorF shirt) =>
        shirt.Green < 0.5f && shirt.Red + shirt.Green + shirt.Blue < 1.5f ? lightText : darkText;
}
