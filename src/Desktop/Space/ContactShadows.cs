namespace Desktop.Space;

/// <summary>
/// A soft dark patch on the ground right below each body and ball. It ties them to the grass, and tells how high a ball flies.
/// </summary>
sealed class ContactShadows(Ribbons ribbons)
{
    /// <summary>Metres. A model that is larger than this is no ball.</summary>
    const float LargestBall = 0.4f;
    const float BodyRadius = 0.62f, AboveGround = 0.02f;
    /// <summary>At this many metres above the ground a patch is half as dark, and half as wide again.</summary>
    const float FadingHeight = 2.5f;

    static readonly Material dark = new("contact") { Name = "ContactShadow", Order = 1 };

    readonly HashSet<SceneObject> bodies = [];

    public void Draw(Pass pass, List<Placed> seen)
    {
        if (Light.MainOrNone is not { ContactShadows: > 0 } light) return;
        ribbons.Begin();
        foreach (var (thing, _, middle, radius, _) in seen)
        {
            if (!thing.CastsShadow) continue;
            if (thing is not SkinnedModel part)
            {
                if (radius < LargestBall) Add(middle, radius, light.ContactShadows * 1.6f);
            }
            else if (bodies.Add(part.Root)) Add(middle, BodyRadius, light.ContactShadows);
        }
        bodies.Clear();
        ribbons.Draw(pass, dark);
    }

    void Add(Vector3 above, float radius, float darkness)
    {
        var fading = Math.Max(0, above.Y) / FadingHeight;
        var size = radius * (1 + fading / 2);
        var color = (SKColor)new SKColorF(0, 0, 0, darkness / (1 + fading));
        ribbons.Add(above with { Y = AboveGround }, Vector3.UnitX * size, Vector3.UnitZ * size, color);
    }
}
