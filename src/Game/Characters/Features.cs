namespace Game.Characters;

/// <summary>Face and build: what tells two men with the same look apart. They follow from a number, so a footballer keeps his.</summary>
static class Features
{
    /// <summary>How much of the skin is covered by hair that is only painted, from 0 to 1.</summary>
    const float ShavedScalp = 0.42f, UnderBeard = 0.8f, MostStubble = 0.4f;

    static readonly SKColor brownEyes = new(0x4A, 0x2E, 0x18);

    /// <summary>Gives the footballer materials of his own. Brows and clipped hair take the colours of his hair and beard.</summary>
    public static void Shape(SceneObject footballer, int seed, Model? hair, Model? beard)
    {
        foreach (var mesh in MaterialConfigurer.BodyMeshes(footballer))
        {
            var scatter = new Scatter(seed);
            var skin = mesh.OwnMaterial(MaterialConfigurer.SkinSlot);
            ShapeFace(skin, ref scatter, beard);
            var build = EitherWay(ref scatter);
            skin.Set("_Build", build);
            mesh.OwnMaterial(MaterialConfigurer.KitSlot).Set("_Build", build);
            skin.Set("_Scalp", hair is null ? ShavedScalp : 1);
            if ((hair ?? beard) is { } forBrows) skin.Set("_HairColor", forBrows.Material.Vector("_Color"));
            if ((beard ?? hair) is { } forStubble) skin.Set("_BeardColor", forStubble.Material.Vector("_Color"));
        }
    }

    static void ShapeFace(Material skin, ref Scatter scatter, Model? beard)
    {
        foreach (var feature in new[] { "_Nose", "_Brow", "_Eyes", "_Smile" }) skin.Set(feature, EitherWay(ref scatter));
        if (EitherWay(ref scatter) > 0) skin.Set("_EyeColor", brownEyes);

        // A full beard is made for the average jaw, and would not fit another.
        var coversJaw = beard?.Object.Name.Contains("Barba") == true;
        skin.Set("_Jaw", coversJaw ? 0 : EitherWay(ref scatter));
        skin.Set("_Stubble", coversJaw ? UnderBeard : Math.Max(0, EitherWay(ref scatter)) * MostStubble);
    }

    static float EitherWay(ref Scatter scatter) => scatter.Next() * 2 - 1;
}
