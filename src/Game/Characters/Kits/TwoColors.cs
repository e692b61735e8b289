namespace Game.Characters;

/// <summary>Crowd, flags and shirt icons are painted in two colours, which have the same names in all of them.</summary>
static class TwoColors
{
    internal static void SetColors(this Material material, SKColorF first, SKColorF second)
    {
        material.Set("_ColorA", first);
        material.Set("_ColorB", second);
    }

    internal static (SKColorF First, SKColorF Second) GetColors(this Material material) => (ColorOf(material, "_ColorA"), ColorOf(material, "_ColorB"));

    internal static SKColorF ColorOf(Material material, string name)
    {
        var value = material.Vector(name);
        return new(value.X, value.Y, value.Z, value.W);
    }
}
