using System.Buffers.Binary;
using System.Text;
using Svg.Skia;

namespace Forge.Recipes;

/// <summary>The drawing Touchline.svg as the files that Windows and macOS want for a program's icon: several sizes of it in one.</summary>
sealed class ProgramIcon : Recipe
{
    static readonly int[] windowsSizes = [16, 24, 32, 48, 64, 128, 256];
    /// <summary>macOS names its sizes.</summary>
    static readonly (string Name, int Size)[] macSizes = [("icp4", 16), ("icp5", 32), ("ic07", 128), ("ic08", 256), ("ic09", 512)];

    const string Drawing = "content/pictures/menus/Touchline.svg";

    public override IEnumerable<string> Sources => [Drawing, "tools/Forge/Recipes/ProgramIcon.cs"];

    public override void Make()
    {
        using var svg = new SKSvg();
        var drawing = svg.Load(Path.Combine(Content.Folder, "..", Drawing)) ?? throw new ContentException($"{Drawing}:1: nothing is drawn");
        Storage.WriteSafely(Content.PathOfMade("icons/Touchline.ico"), ForWindows([.. windowsSizes.Select(size => Image(drawing, size))]));
        Storage.WriteSafely(Content.PathOfMade("icons/Touchline.icns"), ForMac(drawing));
    }

    static byte[] Image(SKPicture drawing, int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        surface.Canvas.Scale(size / drawing.CullRect.Width);
        surface.Canvas.DrawPicture(drawing);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    /// <summary>A list of the images' sizes and places, and then the images.</summary>
    static byte[] ForWindows(byte[][] images)
    {
        const int HeadBytes = 6, EntryBytes = 16;
        const short Icon = 1, Planes = 1, Bits = 32;
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write((short)0);
        writer.Write(Icon);
        writer.Write((short)images.Length);
        var place = HeadBytes + images.Length * EntryBytes;
        foreach (var (number, image) in images.Index())
        {
            // Both sides are a byte each, in which 256 is 0. No palette follows.
            var side = (byte)windowsSizes[number];
            writer.Write([side, side, 0, 0]);
            writer.Write(Planes);
            writer.Write(Bits);
            writer.Write(image.Length);
            writer.Write(place);
            place += image.Length;
        }
        foreach (var image in images) writer.Write(image);
        return file.ToArray();
    }

    static byte[] ForMac(SKPicture drawing) =>
        Chunk("icns", [.. macSizes.SelectMany(size => Chunk(size.Name, Image(drawing, size.Size)))]);

    /// <summary>A name of four letters, the length with both, and the content.</summary>
    static byte[] Chunk(string name, byte[] content)
    {
        var length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, 8 + content.Length);
        return [.. Encoding.ASCII.GetBytes(name), .. length, .. content];
    }
}
