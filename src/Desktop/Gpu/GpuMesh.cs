/*
 * Lays corners and corner numbers out in two buffers on the graphics card, bound together by one
 * vertex array, so that drawing needs only that array and a range. Of turns a content mesh into
 * this layout, while the constructor takes ready data. Slots cut the triangle buffer into
 * consecutive ranges that Draw picks from. CardLoad counts the bytes from construction until Free,
 * which the owner must call once, since nothing here does.
 */
using System.Runtime.InteropServices;

namespace Desktop.Gpu;

/// <summary>Corners and triangles on the graphics card.</summary>
sealed unsafe class GpuMesh
{
    const int Float = 0x1406, Byte = 0x1401;
    /// <summary>The card's triangles count corners in 16 bits.</summary>
    const int MostCorners = ushort.MaxValue + 1;

    readonly uint array, corners, triangles;
    /// <summary>
    /// Both numbers count entries in the triangle buffer, three for each triangle. The caller's
    /// array is kept, and Change writes into it.
    /// </summary>
    readonly (int First, int Count)[] slots;
    readonly int bytes;

    public int Slots => slots.Length;

    public GpuMesh(ReadOnlySpan<Corner> corners, ReadOnlySpan<ushort> triangles, (int First, int Count)[] slots, bool changes = false)
    {
        this.slots = slots;
        bytes = corners.Length * sizeof(Corner) + triangles.Length * sizeof(ushort);
        CardLoad.Bytes += bytes;
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (Corner* first = corners) this.corners = Rlgl.LoadVertexBuffer(first, corners.Length * sizeof(Corner), changes);
        // Offsets follow the fields of Corner: 12 bytes for each Vector3, 8 for the Vector2, then
        // 4 for each uint. A change there must be repeated here. Colours and weights arrive as
        // shares, 255 as 1; bones stay whole numbers.
        Attribute(0, 3, Float, false, 0);
        Attribute(1, 3, Float, false, 12);
        Attribute(2, 2, Float, false, 24);
        Attribute(3, 4, Byte, true, 32);
        Attribute(4, 4, Byte, false, 36);
        Attribute(5, 4, Byte, true, 40);
        // The vertex array remembers this buffer only if it is bound while the array is enabled.
        fixed (ushort* first = triangles)
            this.triangles = Rlgl.LoadVertexBufferElement(first, triangles.Length * sizeof(ushort), changes);
        Rlgl.DisableVertexArray();
    }

    static void Attribute(uint location, int count, int type, bool isShare, int offset)
    {
        Rlgl.SetVertexAttribute(location, count, type, isShare, sizeof(Corner), offset);
        Rlgl.EnableVertexAttribute(location);
    }

    public static GpuMesh Of(Mesh mesh)
    {
        if (mesh.Points.Length > MostCorners)
            throw new ContentException($"the mesh {mesh.Name} has {mesh.Points.Length} points, and {MostCorners} is the most");
        var corners = new Corner[mesh.Points.Length];
        // Missing colours become white. Missing bones and weights give 255, 0, 0, 0: all the
        // weight on bone 0.
        for (var i = 0; i < corners.Length; i++)
            corners[i] = new()
            {
                Point = mesh.Points[i],
                Normal = mesh.Normals.Length > 0 ? mesh.Normals[i] : default,
                Spot = mesh.Spots.Length > 0 ? mesh.Spots[i] : default,
                Color = mesh.Colors.Length > 0 ? Corner.Pack(mesh.Colors[i]) : uint.MaxValue,
                Bones = mesh.Bones.Length > 0 ? MemoryMarshal.Read<uint>(mesh.Bones.AsSpan(i * 4)) : 0,
                Weights = mesh.Weights.Length > 0 ? MemoryMarshal.Read<uint>(mesh.Weights.AsSpan(i * 4)) : 255,
            };
        var slots = new (int, int)[mesh.Slots.Length];
        // Lengths 6 and 9 give (0, 6) and (6, 9).
        for (int i = 0, first = 0; i < slots.Length; first += mesh.Slots[i++].Length)
            slots[i] = (first, mesh.Slots[i].Length);
        return new(corners, [.. mesh.Slots.SelectMany(slot => slot).Select(corner => (ushort)corner)], slots);
    }

    /// <summary>For meshes that are made anew for each picture.</summary>
    public void Change(ReadOnlySpan<Corner> corners, int count)
    {
        // Overwrites from the buffer's start, so the corners must fit the size given at
        // construction. The triangles stay, and count says how many of their entries slot 0 draws.
        fixed (Corner* first = corners) Rlgl.UpdateVertexBuffer(this.corners, first, corners.Length * sizeof(Corner), 0);
        slots[0].Count = count;
    }

    public void Draw(int slot) => Draw(slot, slot);

    /// <summary>Several slots that follow each other, in one call.</summary>
    public void Draw(int firstSlot, int lastSlot)
    {
        var first = slots[firstSlot].First;
        // With (0, 6), (6, 9) and (15, 3), slots 1 to 2 give 15 + 3 - 6 = 12 entries, or 4
        // triangles.
        var count = slots[lastSlot].First + slots[lastSlot].Count - first;
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(first, count, null);
        CardLoad.CountCall(count / 3);
    }

    public void Free()
    {
        CardLoad.Bytes -= bytes;
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(corners);
        Rlgl.UnloadVertexBuffer(triangles);
    }
}
