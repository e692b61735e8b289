using System.Text;

namespace Game.App.Saves;

/// <summary>The copies of the career's files, and what is kept of damaged ones.</summary>
sealed partial class CareerFiles
{
    /// <summary>Without its season, teams or competitions there is no career to bring back.</summary>
    public static bool HaveCopies => CareerFile.OfSeason.Any(file => File.Exists(PathOf(file.Copy)));

    /// <summary>Replaces the copies, once all files have been read back. Otherwise it fails, and the old copies stay.</summary>
    public static Task UpdateBackUps()
    {
        var folder = Folder;
        var key = Encryption.Password;
        return SaveQueue.Add(() =>
        {
            var files = ContentsIn(folder);
            foreach (var (file, content) in files)
                if (!CanBeRead(content, key)) throw new IOException($"{Path.Combine(folder, file.Name)} does not read back");
            FileSet.Write(folder, [.. files.Select(file => (file.Key.Copy, file.Value))]);
        });
    }

    /// <summary>
    /// Puts the copies in the places of the files. One that is damaged itself replaces nothing.
    /// Where the disk refuses, they are read in their place and go with the next save.
    /// </summary>
    public void RestoreCopies()
    {
        foreach (var file in CareerFile.All)
            try { Put(file, SaveFile.OfProfile(file.Copy).Read()); }
            catch (Exception error) when (SaveFile.IsDamage(error)) { Debugger.Log("DATA", $"{file.Copy}: {error.Message}"); }
        Write();
        SaveQueue.Finish();
    }

    static Dictionary<CareerFile, byte[]> ContentsIn(string folder) => CareerFile.All
        .Where(file => File.Exists(Path.Combine(folder, file.Name)))
        .ToDictionary(file => file, file => Storage.ReadBytes(Path.Combine(folder, file.Name)));

    static bool CanBeRead(byte[] content, string key)
    {
        try
        {
            var text = Encoding.UTF8.GetString(content).TrimStart('\uFEFF');
            SaveText.Read(Encryption.IsPlain(text) ? text : Encryption.Decipher(text, key));
            return true;
        }
        catch (Exception error) when (SaveFile.IsDamage(error)) { return false; }
    }

    /// <summary>Before damaged files are replaced they go, with their copies, into a folder of their own, for the support.</summary>
    /// <returns>That folder, or null when there are no files.</returns>
    public static string? KeepDamaged()
    {
        SaveQueue.Finish();
        var names = CareerFile.All.SelectMany(file => new[] { file.Name, file.Copy }).Where(name => File.Exists(PathOf(name))).ToList();
        if (names.Count == 0) return null;

        var number = 1;
        while (Directory.Exists(PathOf($"damaged{number}"))) number++;
        var folder = PathOf($"damaged{number}");
        foreach (var name in names)
            try { Storage.WriteSafely(Path.Combine(folder, name), Storage.ReadBytes(PathOf(name))); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Debugger.LogError("DATA", $"{name} could not be kept aside: {error.Message}");
            }
        return folder;
    }
}
