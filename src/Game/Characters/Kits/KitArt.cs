namespace Game.Characters;

/// <summary>The pictures that kits are made of. Everybody who dresses somebody takes them from here.</summary>
public static class KitArt
{
    /// <summary>Where the second colour goes, one picture for each pattern.</summary>
    public static List<Texture> TShirtsTypes { get; } = [.. Enumerable.Range(0, 9).Select(_ => new PaintedTexture(256, 256, canvas => canvas.Clear(SKColors.Black)))];
    public static List<Texture> Shields { get; } = [];
    public static List<Texture> TFlags { get; } = [];

    /// <summary>The place of a pattern in the list of pictures. An unknown one counts as checks.</summary>
    public static int IndexOf(SCTypes.TipoEquipacion type) => type switch
    {
        SCTypes.TipoEquipacion.Lisa => 5,
        SCTypes.TipoEquipacion.RayasVerticales => 7,
        SCTypes.TipoEquipacion.LineaDiagonal => 3,
        SCTypes.TipoEquipacion.LineaCentralVertical => 2,
        SCTypes.TipoEquipacion.LineasHorizontales => 4,
        SCTypes.TipoEquipacion.LineaCentralHorizontal => 1,
        SCTypes.TipoEquipacion.LisaMangasDistintas => 6,
        SCTypes.TipoEquipacion.Entrenamiento => 8,
        _ => 0,
    };
}
