using System.IO.Compression;

namespace Game.App.Saves;

/// <summary>Archives of the data folder, for the cloud save and the support mail.</summary>
public static class CompressionTools
{
    /// <summary>Far more than any player's careers. An archive that claims more would fill the disk.</summary>
    const long MostBytes = 256 * 1024 * 1024;
    const int MostFiles = 300;
    /// <summary>The bits of an entry's attributes that tell its kind on Unix, and their value for a symbolic link.</summary>
    const long UnixFileKind = 0xF000_0000, UnixLink = 0xA000_0000;

    /// <summary>Not packed: other archives, databases that older versions copied here, and files that were left half written.</summary>
    static readonly string[] leftOut = [".zip", ".db", ".new", ".next"];

    /// <summary>The archive may lie in the folder itself.</summary>
    public static void CompressFolderZip(string folder, string exportLocation)
    {
        SaveQueue.Finish();
        var archive = new MemoryStream();
        using (var zip = new ZipArchive(archive, ZipArchiveMode.Create))
            foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            {
                if (leftOut.Contains(Path.GetExtension(file)) || Path.GetFullPath(file) == Path.GetFullPath(exportLocation)) continue;
                var name = Path.GetRelativePath(folder, file).Replace('\\', '/');
                Storage.Insist(() => zip.CreateEntryFromFile(file, name, CompressionLevel.Fastest));
            }
        Storage.WriteSafely(exportLocation, archive.ToArray());
    }

    /// <summary>Replaces files of the same name, but none before the whole archive has proved sound. It comes from outside.</summary>
    /// <exception cref="InvalidDataException">The archive is damaged or empty, or an entry is a link or cannot be placed.</exception>
    public static void ExtractZip(string zipFile, string exportLocation)
    {
        using var zip = Storage.Insist(() => ZipFile.OpenRead(zipFile));
        if (zip.Entries.Count > MostFiles || zip.Entries.Sum(entry => (double)entry.Length) > MostBytes)
            throw new InvalidDataException($"{zipFile} is too large");
        var files = zip.Entries.Where(entry => entry.Name != "")
            .Select(entry => (Path: PlaceOf(entry, exportLocation), Content: Unpack(entry)))
            .ToList();
        if (files.Count == 0) throw new InvalidDataException($"{zipFile} is empty");
        CheckPlacesAreFree([.. files.Select(file => file.Path)], Path.GetFullPath(exportLocation));

        SaveQueue.Finish();
        foreach (var together in files.GroupBy(file => Path.GetDirectoryName(file.Path)!))
            FileSet.Write(together.Key, [.. together.Select(file => (Path.GetFileName(file.Path), file.Content))]);
    }

    static string PlaceOf(ZipArchiveEntry entry, string folder)
    {
        if ((entry.ExternalAttributes & UnixFileKind) == UnixLink) throw new InvalidDataException($"{entry.FullName} is a link");
        var inside = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var place = Path.GetFullPath(entry.FullName.Replace('\\', '/'), inside);
        return place.StartsWith(inside, StringComparison.Ordinal)
            ? place
            : throw new InvalidDataException($"{entry.FullName} leaves {folder}");
    }

    /// <summary>A file in the place of a folder, or the reverse, would stop the writing halfway. A link would lead outside.</summary>
    static void CheckPlacesAreFree(HashSet<string> places, string root)
    {
        foreach (var place in places)
        {
            if (Directory.Exists(place)) throw new InvalidDataException($"{place} is a folder");
            for (var folder = new FileInfo(place).Directory!; folder.FullName.Length > root.Length; folder = folder.Parent!)
                if (places.Contains(folder.FullName) || File.Exists(folder.FullName) || folder.LinkTarget is not null)
                    throw new InvalidDataException($"{folder.FullName} is a file or a link");
        }
    }

    static byte[] Unpack(ZipArchiveEntry entry)
    {
        var content = new byte[entry.Length];
        using var stream = entry.Open();
        stream.ReadAtLeast(content, content.Length, throwOnEndOfStream: false);
        return Checksum(content) == entry.Crc32 ? content : throw new InvalidDataException($"{entry.FullName} is damaged");
    }

    /// <summary>CRC-32, which archives carry for each entry and the library does not check.</summary>
    static uint Checksum(byte[] content)
    {
        const uint Polynomial = 0xEDB88320;
        var sum = uint.MaxValue;
        foreach (var next in content)
        {
            sum ^= next;
            for (var bit = 0; bit < 8; bit++) sum = (sum >> 1) ^ ((sum & 1) * Polynomial);
        }
        return ~sum;
    }
}
