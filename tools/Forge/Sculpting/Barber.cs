using static System.MathF;
using static Forge.Sculpting.Field;

namespace Forge.Sculpting;

/// <summary>Hair and beards are the head's own shape, thickened where hair grows. Each style is one function: its thickness in metres at a point.</summary>
static class Barber
{
    /// <summary>The hairline's height around the head, from the forehead over temple, sideburn and ear to the nape.</summary>
    static readonly (float Angle, float Height)[] hairline = [(0, 1.748f), (.45f, 1.752f), (.75f, 1.748f), (.98f, 1.720f), (1.20f, 1.665f), (1.42f, 1.660f), (1.55f, 1.700f), (1.85f, 1.695f), (2.1f, 1.625f), (2.5f, 1.595f), (3.2f, 1.590f)];

    sealed record Style(string Name, Func<Vector3, float> Thickness, Func<Vector3, float, float>? More = null);

    static readonly Style[] hairs =
    [
        // Shaved, crop, quiff, side parting, curls, mohawk, long, bun.
        new("Pelo01", p => .0035f),
        new("Pelo02", p => .007f + .012f * Up(p) + .002f * Curls(p, 190)),
        new("Pelo03", p => .006f + Up(p) * (.014f + .030f * Front(p) * Rise(.075f, .02f, Abs(p.X))) + .003f * Sin(p.X * 230 + p.Z * 40)),
        new("Pelo04", p => .009f + Up(p) * (.020f + .008f * p.X / .08f) - .012f * Rise(.010f, 0, Abs(p.X + .036f)) * Up(p)),
        new("Pelo05", p => .022f + .014f * Up(p) + .009f * Curls(p, 165)),
        new("Pelo06", p => .003f + .036f * Rise(.040f, .018f, Abs(p.X)) * Rise(1.66f, 1.76f, p.Y) + .003f * Sin(p.Z * 200)),
        new("Pelo07", p => .013f + .010f * Up(p) + .0025f * Sin(Atan2(p.X, -p.Z) * 22), (p, d) => Join(d, Egg(p, new(0, 1.60f, -.070f), new(.088f + .002f * Sin(p.X * 260), .125f, .045f)), .03f)),
        new("Pelo08", p => .006f + .0015f * Sin(p.X * 260), (p, d) => Join(d, Ball(p, new(0, 1.775f, -.105f), .034f) - .002f * Sin(p.X * 200 + p.Y * 90), .012f)),
    ];

    static readonly Style[] beards =
    [
        // Short beard, full beard, moustache, goatee.
        new("Barba01", p => .0035f),
        new("Barba02", p => .008f + .012f * Rise(1.61f, 1.56f, p.Y) + .0015f * Curls(p, 260)),
        new("Bigote01", p => .0050f - .03f * Rise(.029f, .036f, Abs(p.X)) - .03f * Rise(1.611f, 1.604f, p.Y)),
        new("Bigote02", p => .0050f + .005f * Rise(1.59f, 1.56f, p.Y) - .03f * Rise(.026f, .036f, Abs(p.X))),
    ];

    public static IEnumerable<string> Hairs => hairs.Select(style => style.Name);
    public static IEnumerable<string> Beards => beards.Select(style => style.Name);

    static float Up(Vector3 p) => Rise(1.68f, 1.80f, p.Y);
    static float Front(Vector3 p) => Rise(-.04f, .09f, p.Z);
    static float Curls(Vector3 p, float size) => Sin(p.X * size) * Sin(p.Y * size + 1) * Sin(p.Z * size + 2);

    /// <summary>How far a point is above the hairline.</summary>
    static float AboveLine(Vector3 p)
    {
        var angle = Atan2(Abs(p.X), p.Z + .01f);
        var i = 1;
        while (hairline[i].Angle < angle) i++;
        var (a, b) = (hairline[i - 1], hairline[i]);
        return p.Y - a.Height - (b.Height - a.Height) * Rise(a.Angle, b.Angle, angle);
    }

    /// <summary>At the border the thickness falls steeply through zero, so that hair dives into the skin along a clean line.</summary>
    static float HairField(Style style, Vector3 p)
    {
        var d = Footballer.Head(p with { Y = Max(p.Y, 1.60f) }) - Min(style.Thickness(p), AboveLine(p) * .55f);
        return style.More?.Invoke(p, d) ?? d;
    }

    static float BeardField(Style style, Vector3 p)
    {
        var side = Abs(p.X);
        var cheek = 1.626f - .012f * Rise(.018f, .040f, side) + .048f * Rise(.040f, .074f, side) - p.Y;
        var mouth = new Vector2(p.X / .023f, (p.Y - 1.606f) / .0085f).Length() - 1;
        var neck = p.Y - 1.548f + .3f * (p.Z - .06f);
        var border = Min(Min(cheek, p.Z + .008f), Min(neck, mouth * .01f));
        return Footballer.Head(p) - Min(style.Thickness(p), border * .38f);
    }

    public static Mesh Hair(string name, float coarse, Mesh? coarser) => Make(name, p => HairField(hairs.Single(style => style.Name == name), p), .0098f * coarse, coarser);
    public static Mesh Beard(string name, float coarse, Mesh? coarser) => Make(name, p => BeardField(beards.Single(style => style.Name == name), p), .0070f * coarse, coarser);

    static Mesh Make(string name, Func<Vector3, float> field, float cell, Mesh? coarser)
    {
        var mould = new Mould(field);
        // Without what lies under the skin.
        var sculpture = Sculpture.From(field, new(-.14f, 1.46f, -.18f), new(.15f, 1.88f, .17f), cell).Cut(p => Footballer.Head(p) + .003f);
        mould.Add(sculpture, Part.Hair, field, _ => [(Bone.Head, 1)]);
        return mould.ToMesh(name, coarser);
    }
}
