namespace Forge.Sculpting;

/// <summary>What a point belongs to. The shaders of bodies tell parts apart by these numbers.</summary>
enum Part : byte { Skin, Shirt, Shorts, Socks, Sleeves, Gloves, Boots, Hair }

/// <summary>Gathers sculptures into one mesh that follows the bones. The colour's red tells the part, its green how much sky a point sees.</summary>
sealed class Mould(Func<Vector3, float> whole)
{
    readonly record struct Corner(Vector3 Point, Vector3 Normal, SKColor Color, (Bone Bone, float Weight)[] Weights);

    readonly List<Corner> corners = [];
    readonly List<List<int>> slots = [[]];

    public void NextSlot() => slots.Add([]);

    public void Add(Sculpture sculpture, Part part, Func<Vector3, float> field, Func<Vector3, (Bone, float)[]> weigh)
    {
        slots[^1].AddRange(sculpture.Triangles.Select(corner => corners.Count + corner));
        corners.AddRange(sculpture.Points.AsParallel().AsOrdered().Select(p =>
        {
            var normal = Field.Normal(field, p);
            return new Corner(p, normal, new((byte)part, (byte)(255 * Openness(p, normal)), 0), weigh(p));
        }));
    }

    /// <summary>The field tells how near other surfaces are along the normal.</summary>
    float Openness(Vector3 p, Vector3 normal)
    {
        float closed = 0, weight = .55f;
        for (var away = .012f; away < .12f; away *= 2, weight *= .75f)
            closed += weight * Math.Clamp((away - whole(p + normal * away)) / away, 0, 1);
        return Math.Clamp(1 - closed * .50f, .12f, 1);
    }

    public Mesh ToMesh(string name, Mesh? coarser) => new()
    {
        Name = name, Coarser = coarser, Rest = rest,
        Points = [.. corners.Select(corner => corner.Point)],
        Normals = [.. corners.Select(corner => corner.Normal)],
        Colors = [.. corners.Select(corner => corner.Color)],
        Bones = [.. corners.SelectMany(corner => Four(corner.Weights.Select(weight => (byte)weight.Bone)))],
        Weights = [.. corners.SelectMany(corner => Four(Shares(corner.Weights)))],
        Slots = [.. slots.Select(slot => slot.ToArray())],
    };

    static IEnumerable<byte> Four(IEnumerable<byte> values) => values.Concat(new byte[4]).Take(4);

    /// <summary>Whole numbers that make 255 together: the first bone takes what rounding leaves.</summary>
    static byte[] Shares((Bone, float Weight)[] weights)
    {
        var shares = weights.Select(weight => (byte)MathF.Round(weight.Weight * 255)).ToArray();
        shares[0] += (byte)(255 - shares.Sum(share => share));
        return shares;
    }

    /// <summary>From the sculpted posture to each bone. Slightly large heads, hands and boots read better from a distance; the head also sits a little lower.</summary>
    static readonly Matrix4x4[] rest = [.. Enum.GetValues<Bone>().Select(bone =>
    {
        Matrix4x4.Invert(Footballer.Sculpted[(int)bone], out var back);
        return back * bone switch
        {
            Bone.Head => Matrix4x4.CreateScale(1.13f) * Matrix4x4.CreateTranslation(0, -.014f, .004f),
            Bone.HandL or Bone.HandR => Matrix4x4.CreateScale(1.08f),
            Bone.FootL or Bone.FootR or Bone.ToeL or Bone.ToeR => Matrix4x4.CreateScale(1.05f),
            _ => Matrix4x4.Identity,
        };
    })];
}
