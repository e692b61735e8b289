using System.IO.Compression;
using Game.App.Saves;

namespace Game.Services;

/// <summary>The whole data folder as a ZIP. Each mail has its own, outside that folder, for as long as it is being sent.</summary>
public sealed class SupportArchive : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("touchline-mail-");

    public SupportArchive(string name)
    {
        File = Path.Combine(folder.FullName, name);
        try
        {
            // No save may change a file while it is read.
            SaveQueue.Finish();
            ZipFile.CreateFromDirectory(Storage.Folder, File, CompressionLevel.SmallestSize, includeBaseDirectory: true);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public string File { get; }

    public void Dispose() => folder.Delete(recursive: true);
}
