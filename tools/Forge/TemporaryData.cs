using Game.App.Saves;

namespace Forge;

/// <summary>While it lasts, the game saves into a folder that nobody will miss, and not into the author's own careers.</summary>
sealed class TemporaryData : IDisposable
{
    readonly string before = Storage.Folder;

    public TemporaryData() => Storage.Folder = Folder;

    public string Folder { get; } = Directory.CreateTempSubdirectory("touchline-").FullName;

    public void Dispose()
    {
        SaveQueue.Finish();
        Storage.Folder = before;
        Directory.Delete(Folder, recursive: true);
    }
}
