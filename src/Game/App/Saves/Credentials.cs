using System.Text;

namespace Game.App.Saves;

/// <summary>Passwords. Each is a file that only its user can read, beside the settings: the data folder is mailed and uploaded.</summary>
public static class Credentials
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    static string Folder => Path.Combine(Path.GetDirectoryName(Settings.File)!, "credentials");

    /// <summary>Null when there is none. One that still stands among the settings moves here.</summary>
    public static string? Get(string name)
    {
        if (Settings.Get<string?>(name, null) is { } exposed)
        {
            Set(name, exposed);
            Settings.Delete(name);
            Settings.Save();
        }
        var file = Path.Combine(Folder, name);
        return File.Exists(file) ? Storage.Read(file) : null;
    }

    public static void Set(string name, string secret)
    {
        // On Windows a user's application data is his alone already.
        if (!OperatingSystem.IsWindows()) Directory.CreateDirectory(Folder, OwnerOnly);
        Storage.WriteSafely(Path.Combine(Folder, name), Encoding.UTF8.GetBytes(secret));
    }
}
