namespace Game.Characters;

/// <summary>What makes one face differ from another of the same skin. It follows from a number, so a footballer keeps his.</summary>
static class Face
{
    /// <summary>Brows are darker than the hair, and never as pale as the skin.</summary>
    const float BrowShade = 0.62f;
    const float StubbleChance = 0.45f;

    /// <summary>Gives the footballer a skin material of his own. Beards are made for the average jaw, so a bearded man keeps that.</summary>
    public static void Shape(SceneObject footballer, int seed, SKColorF hair, bool hasBeard)
    {
        foreach (var mesh in MaterialConfigurer.BodyMeshes(footballer))
        {
            var skin = mesh.OwnMaterial(MaterialConfigurer.SkinSlot);
            var scatter = new Scatter(seed);
            float EitherWay() => scatter.Next() * 2 - 1;
            skin.Set("_Nose", EitherWay());
            skin.Set("_Brow", EitherWay());
            skin.Set("_Eyes", EitherWay());
            skin.Set("_Smile", EitherWay());
            skin.Set("_Jaw", hasBeard ? 0 : EitherWay());
            skin.Set("_Stubble", Math.Max(0, StubbleChance - scatter.Next()));
            skin.Set("_HairColor", new Vector4(new Vector3(hair.Red, hair.Green, hair.Blue) * BrowShade, 1));
        }
    }
}
