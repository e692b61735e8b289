/*
 * Paints a sheet of 1024 by 640 with one cell for every pairing of person and pose. PaintAll sets
 * up each cell's coordinates, then layers body, head and arms, so later parts cover earlier ones.
 * Looks follow from remainders of the person's number, not from chance, so a person keeps build,
 * hair and clothes in all five rows while arms, mouth and a raised scarf change.
 */
namespace Game.Presentation;

/// <summary>
/// The people on the stands: a column for each of sixteen persons, a row for each pose. The shader dresses them:
/// red is the shade of the shirt, green that of the skin, blue that of scarf and stripes. Measures are centimetres above the floor.
/// </summary>
static class PeopleArt
{
    /// <summary>
    /// The order counts: a pose's value picks its row, and PaintHead opens the mouth from Cheering
    /// onwards. Poses must equal the number of names here, or rows fall off the sheet.
    /// </summary>
    enum Pose { Resting, Clapping, Cheering, Waving, Dismayed }

    const int Persons = 16, Poses = 5, CellWidth = 64, CellHeight = 128;
    /// <summary>What a cell shows. The shader has the same numbers.</summary>
    const float ShownWidth = 110, ShownHeight = 220;
    const float Hips = 88, Shoulders = 140, Head = 160, HeadRadius = 14.5f;

    static readonly SKColor skin = new(0, 255, 0), shadedSkin = new(0, 190, 0), trim = new(0, 0, 255), dark = new(0, 22, 0);
    static readonly SKColor shirt = new(255, 0, 0), sleeve = new(214, 0, 0), shadedShirt = new(110, 0, 0), trousers = new(14, 10, 14);

    public static Texture Sheet { get; } = new PaintedTexture(Persons * CellWidth, Poses * CellHeight, PaintAll);

    /// <summary>
    /// Reads Sheet for its size, so it must not run before that property is set.
    /// </summary>
    static void PaintAll(SKCanvas canvas)
    {
        // Painted by the processor: thousands of small shapes are slow to send to a card.
        using var bitmap = new SKBitmap(Sheet.Width, Sheet.Height);
        using var sheet = new SKCanvas(bitmap);
        sheet.Clear();
        for (var person = 0; person < Persons; person++)
            foreach (var pose in Enum.GetValues<Pose>())
            {
                sheet.ResetMatrix();
                // The origin becomes the middle of the cell's bottom edge, (32, 128) for person 0
                // at rest, and y points up. Both axes shrink by the same 0.58, so discs stay
                // round. Nothing clips: a shape reaching beyond 55 to either side would spill into
                // the next cell.
                sheet.Translate((person + 0.5f) * CellWidth, ((int)pose + 1) * CellHeight);
                sheet.Scale(CellWidth / ShownWidth, -CellHeight / ShownHeight);
                PaintBody(sheet, person);
                PaintHead(sheet, person, pose);
                PaintArms(sheet, person, pose);
            }
        canvas.DrawBitmap(bitmap, 0, 0, SKSamplingOptions.Default);
    }

    /// <summary>
    /// The remainder is that of person * 7, so widths run from 19 to 23: person 1 gets 19 + 2 = 21.
    /// </summary>
    static float HalfWidthOf(int person) => 19 + person * 7 % 5;
    static bool HasScarf(int person) => person % 3 == 0;

    static void PaintBody(SKCanvas canvas, int person)
    {
        var half = HalfWidthOf(person);
        Stroke(canvas, trousers, 17, new(-9, Hips), new(-10, 12));
        Stroke(canvas, trousers, 17, new(9, Hips), new(10, 12));
        using var fall = SKShader.CreateLinearGradient(
            new(0, Shoulders - 12), new(0, Hips - 8), [shirt, shadedShirt], SKShaderTileMode.Clamp);
        using var cloth = new SKPaint { Shader = fall, IsAntialias = true };
        canvas.DrawRoundRect(-half, Hips - 6, half * 2, Shoulders - Hips + 10, 12, 12, cloth);
        // The first match wins: person 9 gets a scarf although 9 % 4 is 1. Bands go to 1, 5 and
        // 13, stripes to 2 and 10.
        if (HasScarf(person)) Stroke(canvas, trim, 8, new(-10, Shoulders + 1), new(8, Shoulders - 2), new(9, Shoulders - 30));
        else if (person % 4 == 1) Stroke(canvas, new(0, 0, 215), 9, new(-half + 5, 122), new(half - 5, 122));
        else if (person % 8 == 2) Stroke(canvas, new(0, 0, 200), 9, new(0, Shoulders - 5), new(0, Hips + 6));
    }

    static void PaintHead(SKCanvas canvas, int person, Pose pose)
    {
        var wearsHat = person % 5 == 3;
        // Hair is a dark shade in the skin's channel: 24, 50, 76 or 102. Person 1 has 37 % 4 = 1,
        // so 50.
        var hair = wearsHat ? trim : new SKColor(0, (byte)(24 + person * 37 % 4 * 26), 0);
        // Long hair goes down first, so that the face covers its middle.
        if (person % 4 == 2) Stroke(canvas, hair, HeadRadius * 2.25f, new(0, Head + 1), new(0, Head - 7));
        Disc(canvas, hair, new(0, Head + 3), HeadRadius + 0.8f);
        Disc(canvas, shadedSkin, new(0, Head - 3), HeadRadius - 1.5f);
        Disc(canvas, skin, new(0, Head - 2), HeadRadius - 3);
        Stroke(canvas, hair, 7, new(-9, Head + 9), new(person % 3 * 4, Head + 11), new(9, Head + 9));
        Disc(canvas, dark, new(-5, Head - 0.5f), 1.6f);
        Disc(canvas, dark, new(5, Head - 0.5f), 1.6f);
        if (pose >= Pose.Cheering) Disc(canvas, dark, new(0, Head - 8.5f), 3.1f);
        else Stroke(canvas, new(0, 110, 0), 1.6f, new(-3.5f, Head - 8), new(3.5f, Head - 8));
    }

    static void PaintArms(SKCanvas canvas, int person, Pose pose)
    {
        // The "or" joins the poses within the pattern, so both need a scarf. It is painted before
        // the arms, so the hands lie over it.
        if (HasScarf(person) && pose is Pose.Cheering or Pose.Waving) PaintHeldScarf(canvas, ArmOf(pose).Hand);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Some cheer with one fist only.
            var keepsDown = !HasScarf(person) && person % 4 == 2 + side && pose is Pose.Cheering or Pose.Waving;
            // The remainder must be 1 for side -1 and 3 for side 1: persons 1, 5 and 13 keep the
            // left arm of the picture down, 7 and 11 the right.
            var (elbow, hand) = ArmOf(keepsDown ? Pose.Resting : pose);
            var shoulder = new SKPoint(side * (HalfWidthOf(person) - 3), Shoulders - 4);
            elbow.X *= side;
            hand.X *= side;
            Stroke(canvas, person % 2 == 0 ? sleeve : shadedSkin, 9, elbow, hand);
            Stroke(canvas, sleeve, 12, shoulder, elbow);
            Disc(canvas, skin, hand, 5.6f);
        }
    }

    /// <summary>
    /// Points are for the side where x is positive; PaintArms mirrors them.
    /// </summary>
    static (SKPoint Elbow, SKPoint Hand) ArmOf(Pose pose) => pose switch
    {
        Pose.Clapping => (new(26, 113), new(5, 131)),
        Pose.Cheering => (new(31, 163), new(39, 192)),
        Pose.Waving => (new(35, 156), new(29, 186)),
        Pose.Dismayed => (new(35, 157), new(13, 174)),
        _ => (new(25, 110), new(13, 94)),
    };

    static void PaintHeldScarf(SKCanvas canvas, SKPoint hand)
    {
        // An odd number gives both ends the trim colour. Cheering hands at 39 make bars of 78 / 5
        // = 15.6.
        const int Bars = 5;
        var width = hand.X * 2 / Bars;
        for (var bar = 0; bar < Bars; bar++)
        {
            using var wool = new SKPaint { Color = bar % 2 == 0 ? trim : shirt };
            canvas.DrawRect(-hand.X + bar * width, hand.Y - 4, width, 15, wool);
        }
    }

    static void Disc(SKCanvas canvas, SKColor color, SKPoint middle, float radius)
    {
        using var paint = Art.Plain(color);
        canvas.DrawCircle(middle, radius, paint);
    }

    static void Stroke(SKCanvas canvas, SKColor color, float width, params SKPoint[] points)
    {
        using var pen = new SKPaint { Color = color, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, IsAntialias = true };
        // Neighbouring points are joined by separate lines, and the round caps fill the bends.
        canvas.DrawPoints(SKPointMode.Polygon, points, pen);
    }
}
