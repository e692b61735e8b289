namespace Forge.Building;

/// <summary>Frame and net of a goal. Their object stands in the middle of the goal line, with the field before it.</summary>
static class Goal
{
    const float PostRadius = 0.06f, StayRadius = 0.022f, CordSpacing = 0.14f;
    const float HalfWidth = 3.66f + PostRadius, Height = 2.44f + PostRadius;

    static readonly SKColor stays = new(170, 176, 190);

    public static MeshBuilder Frame()
    {
        var frame = new MeshBuilder();
        Post(new(-HalfWidth, Height, 0), new(HalfWidth, Height, 0));
        foreach (var x in new[] { -HalfWidth, HalfWidth }) Post(new(x, 0, 0), new(x, Height, 0));
        frame.Color = stays;
        Stay(new(-HalfWidth, 0, GoalNet.Depth), new(HalfWidth, 0, GoalNet.Depth));
        foreach (var x in new[] { -HalfWidth, HalfWidth })
        {
            Stay(new(x, 0, 0), new(x, 0, GoalNet.Depth));
            Stay(new(x, Height, 0), new(x, Height, GoalNet.TopDepth));
            Stay(new(x, Height, GoalNet.TopDepth), new(x, 0, GoalNet.Depth));
        }
        return frame;

        void Post(Vector3 from, Vector3 to) => frame.Limb(from, to, PostRadius, PostRadius, rings: 6);
        void Stay(Vector3 from, Vector3 to) => frame.Limb(from, to, StayRadius, StayRadius, sides: 6, rings: 4);
    }

    /// <summary>
    /// The net, with enough points to bulge where the ball lies in it. Its texture coordinates count the meshes of cord, and its normals
    /// say which way it gives: none where it is tied to the frame.
    /// </summary>
    public static MeshBuilder Net()
    {
        const float Width = GoalNet.HalfWidth * 2, Sag = 0.07f;
        var net = new MeshBuilder();
        var slant = new Vector2(GoalNet.Height, GoalNet.Depth - GoalNet.TopDepth).Length();
        var edge = Vector3.Normalize(new(0, 1, 1));
        net.Sheet(36, 14, (across, up) =>
        {
            var place = OnBack(across, up) - Vector3.UnitZ * Sag * Slack(across, up);
            return Knot(place, across * Width, up * slant, IsTied(across) || up == 0 ? default : up == 1 ? edge : Vector3.UnitZ);
        });
        net.Sheet(36, 3, (across, back) =>
        {
            var place = OnBack(across, 1) with { Z = back * GoalNet.TopDepth };
            return Knot(place - Vector3.UnitY * Sag * Slack(across, back), across * Width, place.Z,
                IsTied(across) || back == 0 ? default : back == 1 ? edge : Vector3.UnitY);
        });
        foreach (var side in new[] { 0, 1 })
            net.Sheet(12, 14, (back, up) =>
            {
                var place = OnBack(side, up) * new Vector3(1, 1, back);
                return Knot(place, place.Z, place.Y, IsTied(back) || IsTied(up) ? default : Vector3.UnitX * (side * 2 - 1));
            });
        return net;

        static bool IsTied(float share) => share is 0 or 1;
    }

    static Vector3 OnBack(float across, float up) =>
        new((across * 2 - 1) * GoalNet.HalfWidth, up * GoalNet.Height, GoalNet.DepthAt(up * GoalNet.Height));

    /// <summary>1 in the middle of a sheet, 0 where it is tied.</summary>
    static float Slack(float across, float along) => MathF.Sqrt(4 * across * (1 - across)) * 4 * along * (1 - along);

    static MeshPoint Knot(Vector3 place, float across, float along, Vector3 outwards) =>
        new(place, new Vector2(across, along) / CordSpacing, SKColors.White, outwards);
}
