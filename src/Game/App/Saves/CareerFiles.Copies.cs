using System.Text;

namespace Game.App.Saves;

/// <summary>The copies of the career's files, and what is kept of damaged ones.</summary>
sealed partial class CareerFiles
{
    /// <summary>Without its season, teams or competitions there is no career to bring back.</summary>
    public static bool HaveCopies => CareerFile.OfSeason.Any(file => File.Exists(PathOf(file.Copy)));

    /// <summary>Replaces the copies, once all files have been read back. Otherwise it fails, and the old copies stay.</summary>
    public static Task RefreshCopies()
    {
        var folder = Folder;
        var key = Encryption.Password;
        return SaveQueue.Add(() =>
        {
            var files = ContentsIn(folder, file => file.Name);
            foreach (var (file, content) in files)
                if (!CanBeRead(content, key)) throw new IOException($"{Path.Combine(folder, file.Name)} does not read back");
            FileSet.Write(folder, [.. files.Select(file => (file.Key.Copy, file.Value))]);
        });
    }

    /// <summary>Puts the copies in the places of the files. One that is damaged itself replaces nothing.</summary>
    public static void RestoreCopies()
    {
        SaveQueue.Finish();
        var copies = ContentsIn(Folder, file => file.Copy).Where(copy => CanBeRead(copy.Value, Encryption.Password));
        FileSet.Write(Folder, [.. copies.Select(copy => (copy.Key.Name, copy.Value))]);
    }

    static Dictionary<CareerFile, byte[]> ContentsIn(string folder, Func<CareerFile, string> nameOf) => CareerFile.All
        .Where(file => File.Exists(Path.Combine(folder, nameOf(file))))
        .ToDictionary(file => file, file => File.ReadAllBytes(Path.Combine(folder, nameOf(file))));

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
    public static void KeepDamaged()
    {
        SaveQueue.Finish();
        var names = CareerFile.All.SelectMany(file => new[] { file.Name, file.Copy }).Where(name => File.Exists(PathOf(name))).ToList();
        if (names.Count == 0) return;

        var number = 1;
        while (Directory.Exists(PathOf($"damaged{number}"))) number++;
        var aside = Directory.CreateDirectory(PathOf($"damaged{number}"));
        foreach (var name in names) File.Copy(PathOf(name), Path.Combine(aside.FullName, name));
    }
}
