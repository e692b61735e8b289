namespace Game.Characters;

/// <summary>Face and build: what tells two men with the same look apart. They follow from a number, so a footballer keeps his.</summary>
static class Features
{
    /// <summary>The number of the user's footballer, who has the average height and the very skin that he chose.</summary>
    public const int UsersSeed = 0;

    /// <summary>How much of the skin is covered by hair that is only painted, from 0 to 1.</summary>
    const float BaldScalp = 0.12f, CroppedScalp = 0.92f, UnderBeard = 0.8f, MostStubble = 0.5f;
    /// <summary>Of those without a hair style, this share is bald. The others have it cropped.</summary>
    const float BaldShare = 0.3f;
    const float Shortest = 0.955f, Tallest = 1.04f;
    /// <summary>Shares by which a head can be wider or longer than the average.</summary>
    const float HeadWidth = 0.07f, HeadLength = 0.05f;

    /// <summary>What the deepest tan leaves of a skin's red, green and blue.</summary>
    static readonly Vector4 tan = new(0.86f, 0.81f, 0.76f, 1);
    static readonly SKColor[] eyeColors = [new(0x4A, 0x2E, 0x18), new(0x30, 0x1E, 0x12), new(0x5E, 0x58, 0x2E)];
    static readonly string[] faceValues = ["_Nose", "_Brow", "_Eyes", "_EyesApart", "_Smile", "_Mouth", "_Lips"];

    /// <summary>Gives the footballer materials of his own. Brows and clipped hair take the colours of his hair and beard.</summary>
    public static void Shape(SceneObject footballer, int seed, Model? hair, Model? beard)
    {
        foreach (var mesh in MaterialConfigurer.BodyMeshes(footballer))
        {
            var scatter = new Scatter(seed);
            var skin = mesh.OwnMaterial(MaterialConfigurer.SkinSlot);
            ShapeFace(skin, ref scatter, beard);
            PaintHair(skin, ref scatter, hair, beard);
            var build = EitherWay(ref scatter);
            skin.Set("_Build", build);
            mesh.OwnMaterial(MaterialConfigurer.KitSlot).Set("_Build", build);
            if (seed != UsersSeed) skin.Set("_Color", skin.Vector("_Color") * Vector4.Lerp(Vector4.One, tan, scatter.Next()));
            if (footballer.AboveOrNone<Animator>() is { } body) body.Proportions = ProportionsOf(body, seed, ref scatter);
        }
    }

    /// <summary>For the avatar, whose clothes are cut for the average build.</summary>
    public static void ShapeUsersFace(Material skin, Model? hair, Model? beard)
    {
        var scatter = new Scatter(UsersSeed);
        ShapeFace(skin, ref scatter, beard);
        PaintHair(skin, ref scatter, hair, beard);
    }

    static Proportions ProportionsOf(Animator body, int seed, ref Scatter scatter)
    {
        if (seed == UsersSeed) return Proportions.Average;
        var head = new Vector3(1 + HeadWidth * EitherWay(ref scatter), 1 + HeadLength * EitherWay(ref scatter), 1);
        // A goalkeeper's hands stop the ball: how far he reaches is a rule, not a look.
        var isInGoal = body.GetOrNone<PorteroIA>() is not null;
        return new(isInGoal ? 1 : float.Lerp(Shortest, Tallest, scatter.Next()), head);
    }

    static void ShapeFace(Material skin, ref Scatter scatter, Model? beard)
    {
        foreach (var value in faceValues) skin.Set(value, EitherWay(ref scatter));
        // Half of the footballers keep the eye colour that comes with their skin.
        var eyes = (int)(scatter.Next() * eyeColors.Length * 2);
        if (eyes < eyeColors.Length) skin.Set("_EyeColor", eyeColors[eyes]);

        // A full beard is made for the average jaw, and would not fit another.
        var coversJaw = beard?.Object.Name.Contains("Barba") == true;
        skin.Set("_Jaw", coversJaw ? 0 : EitherWay(ref scatter));
        skin.Set("_Stubble", coversJaw ? UnderBeard : Math.Max(0, EitherWay(ref scatter)) * MostStubble);
    }

    static void PaintHair(Material skin, ref Scatter scatter, Model? hair, Model? beard)
    {
        var withoutStyle = scatter.Next() < BaldShare ? BaldScalp : CroppedScalp;
        skin.Set("_Scalp", hair is null ? withoutStyle : 1);
        if ((hair ?? beard) is { } forBrows) skin.Set("_HairColor", forBrows.Material.Vector("_Color"));
        if ((beard ?? hair) is { } forStubble) skin.Set("_BeardColor", forStubble.Material.Vector("_Color"));
    }

    static float EitherWay(ref Scatter scatter) => scatter.Next() * 2 - 1;
}
