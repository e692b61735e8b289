/*
 * Collects corners and triangles for one level of detail and turns them into a skinned mesh.
 * NextSlot has to come before the first Add, which writes to the newest slot and throws if there
 * is none. Each sculpted point becomes a corner with normal, colour and bone pulls; paired pieces
 * go in again, mirrored. ToMesh then flattens the corner list, which all slots index.
 */
namespace Forge.Sculpting;

/// <summary>Gathers sculptures into a mesh that follows the bones. A colour's red tells the part, its green how much sky is seen.</summary>
sealed class Mould(int level)
{
    readonly record struct Corner(Vector3 Point, Vector3 Normal, Vector2 Spot, SKColor Color, Pull[] Pulls);

    const float LeastOpenness = .66f;

    static readonly Matrix4x4[] rest = [.. Enum.GetValues<Bone>().Select(FromSculptureTo)];

    readonly List<Corner> corners = [];
    readonly List<List<int>> slots = [];

    public void NextSlot() => slots.Add([]);

    public void Add(Piece piece, Sculpture sculpture)
    {
        // Reversing the triangle list for the mirrored copy turns a, b, c into c, b, a, so its
        // faces still look outwards.
        var right = sculpture.Points.Select(point => CornerAt(piece, point)).ToList();
        Add(right, sculpture.Triangles);
        if (piece.IsPair) Add(right.Select(corner => Mirrored(piece, corner)), Enumerable.Reverse(sculpture.Triangles));
    }

    void Add(IEnumerable<Corner> more, IEnumerable<int> triangles)
    {
        // Triangles go first: corners.Count is the right offset only until the new corners are in.
        // With 100 corners present, index 3 becomes 103.
        slots[^1].AddRange(triangles.Select(corner => corners.Count + corner));
        corners.AddRange(more);
    }

    Corner CornerAt(Piece piece, Vector3 point)
    {
        var normal = Field.Normal(piece.Shape, point, Piece.Smoothing[level]);
        var color = new SKColor((byte)piece.Part, (byte)(255 * Openness(piece, point, normal)), 0);
        return new(point, normal, piece.Spot(point), color, piece.Bones(point));
    }

    /// <summary>
    /// Spot and colour stay those of the right side, but the bones are asked for again, since the
    /// sign of x decides between left and right ones.
    /// </summary>
    static Corner Mirrored(Piece piece, Corner corner)
    {
        var flip = new Vector3(-1, 1, 1);
        return corner with { Point = corner.Point * flip, Normal = corner.Normal * flip, Pulls = piece.Bones(corner.Point * flip) };
    }

    /// <summary>From how near other surfaces are along the normal. Large triangles would smear a dark crease: they get less.</summary>
    float Openness(Piece piece, Vector3 point, Vector3 normal)
    {
        var closed = 0f;
        var weight = .20f / (1 + level * .6f);
        // Five probes, from 6 to 96 mm. On level 0 their weights sum to about .74, so an enclosed
        // point would drop to .26 and is held at .66.
        for (var away = .006f; away < .12f; away *= 2)
        {
            var probe = point + normal * away;
            var free = MathF.Min(piece.Surroundings(probe), piece.Shape(probe));
            closed += weight * Math.Clamp((away - free) / away, 0, 1);
            weight *= .85f;
        }
        return MathF.Max(1 - closed, LeastOpenness);
    }

    public Mesh ToMesh(string name, Mesh? coarser) => new()
    {
        Name = name,
        Coarser = coarser,
        Rest = rest,
        Points = [.. corners.Select(corner => corner.Point)],
        Normals = [.. corners.Select(corner => corner.Normal)],
        Spots = [.. corners.Select(corner => corner.Spot)],
        Colors = [.. corners.Select(corner => corner.Color)],
        Bones = [.. corners.SelectMany(corner => Four(corner.Pulls.Select(pull => (byte)pull.Bone)))],
        Weights = [.. corners.SelectMany(corner => Four(Shares(corner.Pulls)))],
        Slots = [.. slots.Select(slot => slot.ToArray())],
    };

    static IEnumerable<byte> Four(IEnumerable<byte> values) => values.Concat(new byte[4]).Take(4);

    /// <summary>Whole numbers that make 255 together: the first bone takes what rounding leaves.</summary>
    static byte[] Shares(Pull[] pulls)
    {
        var shares = pulls.Select(pull => (byte)MathF.Round(pull.Weight * 255)).ToArray();
        // Two weights of .5 round to 128 each, 256 in all. The difference of -1 becomes the byte
        // 255, and adding it wraps 128 round to 127.
        shares[0] += (byte)(255 - shares.Sum(share => share));
        return shares;
    }

    /// <summary>Slightly large heads, hands and boots read better from a distance; the head also sits a little lower.</summary>
    static Matrix4x4 FromSculptureTo(Bone bone)
    {
        Matrix4x4.Invert(Physique.Sculpted[(int)bone], out var back);
        // The inverse applies first, so the scale works about the bone's own origin. The pattern
        // from FingersL upwards relies on the order of the enum.
        return back * bone switch
        {
            Bone.Head => Matrix4x4.CreateScale(1.13f) * Matrix4x4.CreateTranslation(0, -.034f, .004f),
            Bone.HandL or Bone.HandR or >= Bone.FingersL => Matrix4x4.CreateScale(1.04f),
            Bone.FootL or Bone.FootR or Bone.ToeL or Bone.ToeR => Matrix4x4.CreateScale(1.05f),
            _ => Matrix4x4.Identity,
        };
    }
}
