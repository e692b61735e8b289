namespace Game.Characters;

/// <summary>The badges on the footballers' chests, in colours that stand out on any shirt.</summary>
static class ShirtCrests
{
    const int Count = 48, Pixels = 96;

    static readonly string[] colors = ["#16224F #F4C84A", "#A81C2C #FFFFFF", "#0F5A38 #F4C84A", "#1B1C22 #FFFFFF", "#1E4BB8 #FFFFFF"];

    public static IReadOnlyList<Texture> All { get; } = [.. Enumerable.Range(0, Count).Select(Crest)];

    static Texture Crest(int number) => new PaintedTexture(Pixels, Pixels, canvas =>
    {
        var motif = new Motif($"{number} {colors[number % colors.Length]}".Split(' '), GameContent.Layouts.Theme, null);
        CrestArt.Paint(canvas, SKRect.Inflate(new(0, 0, Pixels, Pixels), -4, -4), motif);
    });
}
