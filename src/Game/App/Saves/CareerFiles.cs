using System.Globalization;
using System.Text;

namespace Game.App.Saves;

/// <summary>The files of the selected career. They are written together, so that they always tell of the same moment.</summary>
sealed partial class CareerFiles
{
    Dictionary<CareerFile, SaveNode> waiting = [];
    string folder = "";

    static string Folder => Storage.PathOf(DataManager.SelectedProfile.ToString(CultureInfo.InvariantCulture));
    static string PathOf(string name) => Path.Combine(Folder, name);

    public bool HasWaiting => waiting.Count > 0;

    /// <summary>Keeps a file's new content until all that belong together are there.</summary>
    public void Put(CareerFile file, SaveNode content)
    {
        Debugger.Log("JSON", $"Guardando {file.Title} en formato JSON...");
        if (folder != Folder) Write();
        folder = Folder;
        waiting[file] = content;
    }

    /// <summary>Writes what waits, beside the running game. What could not be written waits again, for the next time.</summary>
    public Task Write()
    {
        if (!HasWaiting) return Task.CompletedTask;
        var (files, target, key) = (waiting, folder, KeyNow);
        waiting = [];
        return SaveQueue.Add(() =>
        {
            try { FileSet.Write(target, [.. files.Select(file => (file.Key.Name, Encode(file.Key, file.Value, key)))]); }
            catch
            {
                Loop.Post(() => PutBack(files, target));
                throw;
            }
            Loop.Post(() => { foreach (var file in files.Keys) Debugger.Log("JSON", file.Saved); });
        });
    }

    void PutBack(Dictionary<CareerFile, SaveNode> files, string target)
    {
        if (HasWaiting && folder != target) return;
        folder = target;
        foreach (var (file, content) in files) waiting.TryAdd(file, content);
    }

    /// <summary>None while the game writes plain files.</summary>
    static string? KeyNow => ZVGameManager.InstanceOrNone?.Enable_Encryption == false ? null : Encryption.Password;

    /// <summary>The competitions have always been plain text.</summary>
    static byte[] Encode(CareerFile file, SaveNode content, string? key)
    {
        var text = SaveText.Write(content);
        return Encoding.UTF8.GetBytes((key is null || file == CareerFile.Competitions ? text : Encryption.Encipher(text, key)) + "\n");
    }

    /// <summary>None when there is no such file. Fails when it is damaged.</summary>
    public SaveNode? ReadOrNone(CareerFile file)
    {
        Write();
        SaveQueue.Finish();
        FileSet.Finish(Folder);
        return File.Exists(PathOf(file.Name)) ? SaveText.Read(Encryption.Decrypt(File.ReadAllText(PathOf(file.Name)), Encryption.Password)) : null;
    }

    public SaveNode Read(CareerFile file) => ReadOrNone(file) ?? throw new FileNotFoundException($"there is no {PathOf(file.Name)}");
}
