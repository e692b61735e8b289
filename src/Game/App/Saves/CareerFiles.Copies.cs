using System.Globalization;
using System.Text;

namespace Game.App.Saves;

/// <summary>The copies of the career's files, and what is kept of damaged ones.</summary>
sealed partial class CareerFiles
{
    /// <summary>Without its season, teams or competitions there is no career to bring back.</summary>
    public static bool HaveCopies => new[] { CareerFile.Competitions, CareerFile.Season, CareerFile.Teams }.Any(file => File.Exists(PathOf(file.Copy)));

    /// <summary>Replaces the copies, once all files have been read back. Otherwise it fails, and the old copies stay.</summary>
    public static Task RefreshCopies()
    {
        var (folder, key) = (Folder, Encryption.Password);
        return SaveQueue.Add(() =>
        {
            var files = CareerFile.All.Where(file => File.Exists(Path.Combine(folder, file.Name))).ToDictionary(file => file, file => File.ReadAllBytes(Path.Combine(folder, file.Name)));
            foreach (var (file, content) in files) ReadThrough(file, Decode(content, key));
            FileSet.Write(folder, [.. files.Select(file => (file.Key.Copy, file.Value))]);
        });
    }

    static SaveNode Decode(byte[] content, string key)
    {
        var text = Encoding.UTF8.GetString(content);
        return SaveText.Read(Encryption.IsPlain(text) ? text : Encryption.Decipher(text, key));
    }

    /// <summary>Makes the records of a file, to see whether it can be done.</summary>
    static void ReadThrough(CareerFile file, SaveNode content)
    {
        if (file == CareerFile.Teams) foreach (var team in content) JsonSerializer.DeserializeEquipo(team);
        if (file == CareerFile.Competitions) foreach (var competition in content) JsonSerializer.DeserializeCompeticion(competition);
        if (file == CareerFile.Season) JsonSerializer.DeserializeTemporada(content);
    }

    /// <summary>Puts the copies in the places of the files.</summary>
    public static void RestoreCopies()
    {
        SaveQueue.Finish();
        FileSet.Write(Folder, [.. CareerFile.All.Where(file => File.Exists(PathOf(file.Copy))).Select(file => (file.Name, File.ReadAllBytes(PathOf(file.Copy))))]);
    }

    /// <summary>Before damaged files are replaced they go, with their copies, into a folder of their own. The support may still read something.</summary>
    public static void KeepDamaged()
    {
        SaveQueue.Finish();
        var names = CareerFile.All.SelectMany(file => new[] { file.Name, file.Copy }).Where(name => File.Exists(PathOf(name))).ToList();
        if (names.Count == 0) return;
        var aside = PathOf($"damaged-{Clock.Now.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture)}");
        Directory.CreateDirectory(aside);
        foreach (var name in names) File.Copy(PathOf(name), Path.Combine(aside, name), overwrite: true);
    }
}
