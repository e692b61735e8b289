using static Game.Characters.TattooArt;

namespace Game.Characters;

/// <summary>The tattoos, each down an arm. All reach the forearm, so that they are seen with short sleeves.</summary>
static class TattooMotifs
{
    static readonly SKColor red = new(0xE0, 0x40, 0x48), blue = new(0x58, 0x9C, 0xE0), leather = new(0xB0, 0x7C, 0x50);

    public static void Compass(SKCanvas canvas)
    {
        Draw(canvas, "M0,160 V455 M-13,432 L0,462 L13,432 M-14,300 L0,318 L14,300 M-14,318 L0,336 L14,318 M-14,336 L0,354 L14,336", Ink, 5);
        canvas.Translate(6, 105);
        Draw(canvas, Oval(0, 0, 33, 33), Ink, 5);
        Draw(canvas, Oval(0, 0, 24, 24), Ink, 2);
        for (var point = 0; point < 8; point++)
        {
            var length = point % 2 == 0 ? 52 : 28;
            Draw(canvas, $"M0,0 L-9,-9 L0,-{length} L9,-9Z", point == 0 ? red : Ink);
            canvas.RotateDegrees(45);
        }
    }

    public static void Swallow(SKCanvas canvas)
    {
        const string Bird = "M-34,-2 L-24,-7 Q-17,-16 -6,-9 Q0,-38 32,-50 Q18,-26 14,-4 L44,12 L20,11 L34,36 L6,13 Q-2,30 -22,44 "
            + "Q-12,22 -14,9 Q-22,6 -25,0Z";
        foreach (var (along, size) in new[] { (95, 1.1f), (205, 0.75f), (365, 0.9f) })
        {
            using var restore = new SKAutoCanvasRestore(canvas);
            canvas.Translate(0, along);
            canvas.Scale(size);
            Draw(canvas, Bird, blue);
            Draw(canvas, Oval(-16, 1, 9, 7), red);
            Draw(canvas, Bird, Ink, 5);
        }
    }

    public static void OldFootball(SKCanvas canvas)
    {
        foreach (var along in new[] { 320, 372, 424 })
            Draw(canvas, $"M0,{along - 22} l6,15 16,1 -12,11 4,16 -14,-9 -14,9 4,-16 -12,-11 16,-1Z", Ink);
        canvas.Translate(5, 110);
        Draw(canvas, Oval(0, 0, 36, 38), leather);
        Draw(canvas, Oval(0, 0, 36, 38), Ink, 6);
        Draw(canvas, "M-13,-34 Q-24,0 -13,34 M13,-34 Q24,0 13,34 M-35,0 H-19 M19,0 H35 M0,-20 V20 M-8,-13 H8 M-8,0 H8 M-8,13 H8", Ink, 4);
        Draw(canvas, "M-38,46 Q0,66 38,46 V64 Q0,84 -38,64Z", red);
        Draw(canvas, "M-38,46 Q0,66 38,46 V64 Q0,84 -38,64Z", Ink, 4);
    }

    /// <summary>A whole sleeve of them.</summary>
    public static void Waves(SKCanvas canvas)
    {
        const int Apart = 44;
        for (var along = 90; along < 470; along += Apart)
        {
            var crests = $"M{-72 + along / Apart % 2 * 6},{along}" + string.Concat(Enumerable.Repeat(" q14,0 22,-22 q0,22 13,22", 4));
            Draw(canvas, crests + " v14 h-140Z", blue);
            Draw(canvas, crests, Ink, 7);
        }
        Draw(canvas, "M-60,478 H60", Ink, 12);
    }
}
