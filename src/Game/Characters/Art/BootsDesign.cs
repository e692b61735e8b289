using static Game.Presentation.Art;

namespace Game.Characters;

/// <summary>The colours of a pair of boots, painted as seen from the side: 200 units from heel to toe, 100 from collar to grass.</summary>
public sealed class BootsDesign
{
    public const string Asset = "BootsTextures";
    const int Width = 256, Height = 128;

    public SKColor Toe, Heel, Mark, Sole;

    public static IReadOnlyDictionary<string, BootsDesign> All => Tuning.Load<Dictionary<string, BootsDesign>>(Asset);

    public Texture Texture => field ??= new PaintedTexture(Width, Height, Paint);

    void Paint(SKCanvas canvas)
    {
        canvas.Scale(Width / 200f);
        Blend(canvas, new(0, 0, 200, 100), new(50, 0), new(130, 0), [Heel, Toe]);
        using var mark = Plain(Mark);
        Polygon(canvas, mark, new(48, 44), new(60, 44), new(76, 60), new(60, 76), new(48, 76), new(64, 60));
        Polygon(canvas, mark, new(70, 48), new(80, 48), new(94, 61), new(80, 74), new(70, 74), new(83, 61));
        using var sole = Plain(Sole);
        Polygon(canvas, sole, new(0, 80), new(60, 85), new(160, 86), new(200, 80), new(200, 100), new(0, 100));
    }
}
