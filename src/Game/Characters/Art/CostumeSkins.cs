using static Game.Characters.TattooArt;

namespace Game.Characters;

/// <summary>The two tattoos that cover all of him: a skeleton, and a zombie.</summary>
static class CostumeSkins
{
    static readonly SKColor night = new(0x20, 0x20, 0x2A), bone = new(0xF0, 0xEA, 0xD8);
    /// <summary>These colours are laid over the skin. "rot" turns any skin green.</summary>
    static readonly SKColor rot = new(0x8C, 0xF0, 0xD0), bruise = new(0x60, 0x70, 0xA8), wound = new(0xB0, 0x30, 0x48);

    static void OnBothSides(SKCanvas canvas, Action paint)
    {
        paint();
        canvas.Scale(-1, 1);
        paint();
    }

    public static void Bones(SKCanvas canvas)
    {
        canvas.Clear(night);
        OnBothArms(canvas, () =>
        {
            Draw(canvas, "M0,30 V245", bone, 24);
            Draw(canvas, Oval(0, 22, 24, 22) + Oval(0, 252, 21, 14), bone);
            Draw(canvas, "M-11,292 L-8,492 M11,292 L8,492", bone, 12);
            Draw(canvas, "M0,530 V590 M-4,612 L-14,650 M-22,665 L-36,682", bone, 34);
        });
        OnBothSides(canvas, () =>
        {
            for (var y = 1010; y < 1520; y += 30) Draw(canvas, $"M0,-{y} H11", bone, 21);
            for (var rib = 0; rib < 6; rib++) Draw(canvas, $"M24,{-1385 + rib * 36} q50,24 {108 - rib * rib},-4", bone, 16);
            Draw(canvas, "M20,-1432 L150,-1428", bone, 15);
            Draw(canvas, "M98,-860 L131,-545", bone, 32);
            Draw(canvas, Oval(134, -512, 25, 22), bone);
            Draw(canvas, "M128,-470 L168,-110 M156,-465 L188,-110", bone, 15);
            Draw(canvas, "M175,-70 L158,-16 M179,-70 V-16 M183,-70 L200,-16", bone, 9);
        });
    }

    public static void Skull(SKCanvas canvas)
    {
        canvas.Clear(bone);
        Draw(canvas, "M-200,-1400 V-1600 H-60 Q0,-1520 60,-1600 H200 V-1400Z", night);
        OnBothSides(canvas, () =>
        {
            for (var y = 1450; y < 1550; y += 30) Draw(canvas, $"M0,-{y} H11", bone, 21);
            Draw(canvas, Oval(33, -1682, 24, 22) + "M0,-1668 L13,-1640 H0Z M72,-1650 Q44,-1640 42,-1606 Q62,-1612 72,-1650Z", night);
            Draw(canvas, "M0,-1613 H38 M0,-1624 V-1602 M10,-1624 V-1602 M20,-1623 V-1604 M30,-1621 V-1606", night, 2.4f);
        });
    }

    public static void Wounds(SKCanvas canvas)
    {
        canvas.Clear(rot);
        var scatter = new Scatter(6);
        for (var mark = 0; mark < 140; mark++)
            Draw(canvas, Oval(scatter.Next() * 1100 - 550, -1480 * scatter.Next(), 22, 34), bruise.WithAlpha(130), blur: 14);
        OnBothArms(canvas, () =>
        {
            Scar(canvas, -40, 150, 80, 20);
            Scar(canvas, -10, 330, 20, 110);
        });
        Scar(canvas, -100, -1390, 130, 150);
        Scar(canvas, 90, -600, 80, 40);
        Scar(canvas, -170, -380, 20, 150);
    }

    public static void ZombieFace(SKCanvas canvas)
    {
        canvas.Clear(rot);
        Draw(canvas, Oval(-33, -1676, 24, 19) + Oval(33, -1676, 24, 19), bruise, blur: 5);
        Scar(canvas, -10, -1742, 56, 22, size: 0.5f);
        Scar(canvas, -58, -1652, 24, 38, size: 0.5f);
    }

    static void Scar(SKCanvas canvas, float x, float y, float across, float down, float size = 1)
    {
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(x, y);
        canvas.RotateRadians(MathF.Atan2(down, across));
        canvas.Scale(size);
        var length = (int)(new Vector2(across, down).Length() / size);
        Draw(canvas, $"M0,0 H{length}", wound, 8);
        for (var stitch = 10; stitch < length; stitch += 20) Draw(canvas, $"M{stitch},-11 v22", night, 4);
    }
}
