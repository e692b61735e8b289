using static Game.Presentation.Art;

namespace Game.Characters;

/// <summary>The pictures on the avatar's skin, whose colour is laid over them: white is bare skin.</summary>
/// <remarks>They show him from the front as he is sculpted, in millimetres from between his feet, with y running down.</remarks>
static class TattooArt
{
    public const string Skeleton = "Tattoo_05", Zombie = "Tattoo_06";
    const int BodyPixels = 1280, HeadPixels = 384;
    /// <summary>The same numbers as in the shader bare.frag.</summary>
    const float BodySize = 1560, BodyMiddle = 780, HeadSize = 400, HeadMiddle = 1630;
    const float ShoulderX = 180, ShoulderY = 1405, ArmDegrees = 42;

    public static readonly SKColor Ink = new(0x26, 0x32, 0x52);

    static readonly Texture TexturaHalloweenSkeleton = Body(CostumeSkins.Bones), TexturaHalloweenZombie = Body(CostumeSkins.Wounds);
    /// <summary>The two costumes' faces.</summary>
    static readonly Texture TexturaHalloweenSkeletonPartido = Head(CostumeSkins.Skull),
        TexturaHalloweenZombiePartido = Head(CostumeSkins.ZombieFace);

    static readonly OrderedDictionary<string, Texture> bodies = new()
    {
        ["Tattoo_01"] = Body(canvas => OnArm(canvas, -1, () => TattooMotifs.Compass(canvas))),
        ["Tattoo_02"] = Body(canvas => OnBothArms(canvas, () => TattooMotifs.Swallow(canvas))),
        ["Tattoo_03"] = Body(canvas => OnArm(canvas, 1, () => TattooMotifs.OldFootball(canvas))),
        ["Tattoo_04"] = Body(canvas => OnBothArms(canvas, () => TattooMotifs.Waves(canvas))),
        [Skeleton] = TexturaHalloweenSkeleton,
        [Zombie] = TexturaHalloweenZombie,
    };

    public static IEnumerable<string> Names => bodies.Keys;

    /// <summary>Null for a name that is no tattoo's.</summary>
    public static Texture? OnBody(string? name) => bodies.FirstOrDefault(tattoo => name?.Contains(tattoo.Key) == true).Value;

    /// <summary>Only the two costumes reach the head.</summary>
    public static Texture? OnHead(string? name) =>
        name?.Contains(Skeleton) == true ? TexturaHalloweenSkeletonPartido
        : name?.Contains(Zombie) == true ? TexturaHalloweenZombiePartido
        : null;

    public static bool IsSkeleton(Texture? texture) => texture == TexturaHalloweenSkeletonPartido || texture == TexturaHalloweenSkeleton;

    static Texture Body(Action<SKCanvas> paint) => Picture(BodyPixels, BodySize, BodyMiddle, paint);
    static Texture Head(Action<SKCanvas> paint) => Picture(HeadPixels, HeadSize, HeadMiddle, paint);

    static PaintedTexture Picture(int pixels, float size, float middle, Action<SKCanvas> paint) => new(pixels, pixels, canvas =>
    {
        canvas.Clear(SKColors.White);
        canvas.Scale(pixels / size);
        canvas.Translate(size / 2, size / 2 + middle);
        paint(canvas);
    });

    public static void OnBothArms(SKCanvas canvas, Action paint)
    {
        OnArm(canvas, -1, paint);
        OnArm(canvas, 1, paint);
    }

    /// <summary>The shoulder becomes the origin, with y down the arm: the elbow is at 275 and the wrist at 515.</summary>
    public static void OnArm(SKCanvas canvas, int side, Action paint)
    {
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Scale(side, 1);
        canvas.Translate(ShoulderX, -ShoulderY);
        canvas.RotateDegrees(-ArmDegrees);
        paint();
    }

    /// <summary>Fills an SVG path, or follows it with a pen of this width.</summary>
    public static void Draw(SKCanvas canvas, string outline, SKColor color, float penWidth = 0, float blur = 0)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        using var paint = penWidth > 0 ? Pen(color, penWidth, blur) : Plain(color, blur);
        (paint.StrokeCap, paint.StrokeJoin) = (SKStrokeCap.Round, SKStrokeJoin.Round);
        canvas.DrawPath(path, paint);
    }

    public static string Oval(float x, float y, float width, float height) =>
        FormattableString.Invariant($"M{x - width},{y} a{width},{height} 0 1 0 {2 * width},0 a{width},{height} 0 1 0 {-2 * width},0Z");
}
