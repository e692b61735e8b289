namespace Game.Characters;

/// <summary>The names under which all shaders read one side's kit. Matches, cut scenes and menus show what was published last.</summary>
sealed record KitGlobals(string Shirt1, string Shirt2, string Pants, string ShirtTex, string NameColor, string Crest)
{
    public static KitGlobals Friend { get; } = new("_Shirt1", "_Shirt2", "_Pants", "_ShirtTex", "_NameColor", "_AllyDetailTex");
    public static KitGlobals Enemy { get; } =
        new("_EnemyShirt1", "_EnemyShirt2", "_EnemyPants", "_EnemyShirtTex", "_EnemyNameColor", "_EnemyDetailTex");

    /// <summary>Charcoal, yellow, sky blue and red, in the order in which he likes them.</summary>
    static readonly SKColorF[] refereeShirts =
        [new(0.1f, 0.1f, 0.12f), new(0.95f, 0.9f, 0.15f), new(0.3f, 0.7f, 1), new(0.9f, 0.2f, 0.15f)];
    const float RefereeDistance = 0.55f;

    public SKColorF FirstColor => Material.Globals.ExactColor(Shirt1);
    public SKColorF SecondColor => Material.Globals.ExactColor(Shirt2);

    public void Publish(Kit kit)
    {
        Material.Globals.Set(Shirt1, kit.First);
        Material.Globals.Set(Shirt2, kit.Second);
        Material.Globals.Set(Pants, kit.Shorts);
        Material.Globals.Set(ShirtTex, ShirtPatterns.TextureOf(kit.Pattern));
        Material.Globals.Set(NameColor, Kit.TextColorOn(kit.First));
        Material.Globals.Set("_RefereeColor", refereeShirts.MaxBy(StandsOut));
    }

    /// <summary>How far a shirt is from both teams' colours. It is capped, so that the first shirt which is far enough is chosen.</summary>
    static float StandsOut(SKColorF shirt)
    {
        var nearest = Math.Min(KitClash.Distance(shirt, Friend.FirstColor), KitClash.Distance(shirt, Enemy.FirstColor));
        return Math.Min(nearest, RefereeDistance);
    }
}
