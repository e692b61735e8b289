using static Forge.Sculpting.Footballer;

namespace Forge.Sculpting;

/// <summary>Cuts the footballer's shapes where cloth ends, and joins them into his meshes: the body with a slot for skin and one for the kit, and the boots.</summary>
static class Tailor
{
    const float SockTop = .425f, SockHidden = .395f;

    /// <param name="coarse">1 is for close views, more for farther ones.</param>
    public static Mesh Body(float coarse, Mesh? coarser, bool isGoalkeeper)
    {
        var mould = new Mould(Whole);
        Add(mould, Part.Skin, Make(Head, new(-.12f, 1.40f, -.14f), new(.13f, 1.83f, .14f), .0104f * coarse).Cut(p => p.Y - 1.43f), Head, Muscles.Neck, .035f, isPair: false);
        if (!isGoalkeeper) AddArms(mould, coarse, Part.Skin, Part.Skin);
        Add(mould, Part.Skin, Make(Leg, new(.02f, .30f, -.12f), new(.28f, .98f, .12f), .0195f * coarse).Cut(p => MathF.Min(p.Y - SockHidden, .70f - p.Y)), Leg, Muscles.Legs, .06f, isPair: true);
        mould.NextSlot();
        if (isGoalkeeper) AddArms(mould, coarse, Part.Sleeves, Part.Gloves);
        Add(mould, Part.Shirt, Make(Shirt, new(-.40f, .80f, -.20f), new(.42f, 1.56f, .20f), .0240f * coarse).Cut(IsShirt, Shirt, .014f), Shirt, Muscles.Trunk, .075f, isPair: false);
        Add(mould, Part.Shorts, Make(Shorts, new(-.28f, .50f, -.20f), new(.30f, 1.12f, .20f), .0250f * coarse)
            .Cut(p => MathF.Min(.97f - p.Y, Vector3.Dot(ShortsEnd - p with { X = MathF.Abs(p.X) }, LegWay)), Shorts, .018f), Shorts, Muscles.Seat, .07f, isPair: false);
        Add(mould, Part.Socks, Make(Sock, new(.04f, .04f, -.14f), new(.26f, .50f, .12f), .0190f * coarse).Cut(p => MathF.Min(p.Y - .06f, SockTop - p.Y), Sock, .010f), Sock, Muscles.Legs, .05f, isPair: true);
        return mould.ToMesh("Footballer", coarser);
    }

    static void AddArms(Mould mould, float coarse, Part arms, Part hands)
    {
        Add(mould, arms, Make(Arm, new(.16f, .90f, -.10f), new(.58f, 1.50f, .08f), .0175f * coarse)
            .Cut(p => MathF.Min(Vector3.Dot(p - SleeveEnd, ArmWay) + .05f, Vector3.Dot(Wrist - p, ArmWay) - .004f)), Arm, Muscles.Arms, .05f, isPair: true);
        Add(mould, hands, Make(Hand, Wrist + new Vector3(-.08f, -.20f, -.07f), Wrist + new Vector3(.20f, .06f, .10f), .0076f * coarse)
            .Cut(p => Vector3.Dot(p - Wrist, ArmWay) + .010f), Hand, Muscles.Arms, .04f, isPair: true);
    }

    /// <summary>Up to the neck and as far as the sleeves.</summary>
    static float IsShirt(Vector3 p)
    {
        var neck = p.Y > 1.42f ? NeckHole(p) : 1;
        var sleeve = MathF.Abs(p.X) > .21f ? Vector3.Dot(SleeveEnd - p with { X = MathF.Abs(p.X) }, ArmWay) : 1;
        return MathF.Min(MathF.Min(p.Y - .885f, neck), sleeve);
    }

    public static Mesh Boots(float coarse, Mesh? coarser)
    {
        var mould = new Mould(Whole);
        Add(mould, Part.Boots, Make(Boot, Ankle + new Vector3(-.07f, -.12f, -.10f), Ankle + new Vector3(.08f, .08f, .23f), .0125f * coarse)
            .Cut(p => .098f + .25f * MathF.Max(0, p.Z - Ankle.Z - .02f) - p.Y, Boot, .008f), Boot, Muscles.Feet, .04f, isPair: true);
        return mould.ToMesh("Boots", coarser);
    }

    static Sculpture Make(Func<Vector3, float> field, Vector3 min, Vector3 max, float cell) => Sculpture.From(field, min, max, cell);

    static void Add(Mould mould, Part part, Sculpture sculpture, Func<Vector3, float> field, Bone[] bones, float soft, bool isPair)
    {
        mould.Add(sculpture, part, field, p => Muscles.Weigh(p, bones, soft));
        if (isPair) mould.Add(sculpture.Mirrored(), part, p => field(p with { X = -p.X }), p => Muscles.Weigh(p, bones, soft));
    }
}
