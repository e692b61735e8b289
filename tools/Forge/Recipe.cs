using System.Security.Cryptography;
using System.Text;

namespace Forge;

/// <summary>Makes files in content/made from texts that people write. It runs again only when one of its sources has changed.</summary>
abstract class Recipe
{
    public virtual string Name => GetType().Name;

    /// <summary>Files and folders, from the project's folder: the content it reads and the code that makes something of it.</summary>
    public abstract IEnumerable<string> Sources { get; }

    /// <summary>
    /// Writes into content/made (Content.PathOfMade). What is wrong in a source is a ContentException that begins with "file:line: ".
    /// </summary>
    public abstract void Make();

    string Stamp => Content.PathOfMade($"{Name}.stamp");
    static string Project => Path.GetDirectoryName(Content.Folder)!;

    /// <summary>Whether there was anything to do.</summary>
    public bool MakeIfChanged()
    {
        var now = Fingerprint();
        if (File.Exists(Stamp) && File.ReadAllText(Stamp) == now) return false;
        Directory.CreateDirectory(Content.PathOfMade(""));
        Storage.Delete(Stamp);
        Make();
        Storage.WriteSafely(Stamp, Encoding.UTF8.GetBytes(now));
        return true;
    }

    /// <summary>Of names, sizes and contents, not of times: a fresh clone has new times and the same content.</summary>
    string Fingerprint()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in Sources.SelectMany(FilesOf).Order(StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(Project, file)));
            hash.AppendData(File.ReadAllBytes(file));
        }
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    IEnumerable<string> FilesOf(string source)
    {
        var path = Path.Combine(Project, source);
        if (File.Exists(path)) return [path];
        if (Directory.Exists(path))
            return Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories)
                .Where(file => !file.Split(Path.DirectorySeparatorChar).Any(part => part is "obj" or "bin" or "made"));
        throw new ContentException($"{Name} has the source '{source}', which is not there");
    }
}
