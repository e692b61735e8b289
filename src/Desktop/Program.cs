using System.Globalization;
using BackEnd;

namespace Desktop;

static class Program
{
    /// <summary>Windows' sound needs the attribute.</summary>
    [STAThread]
    static int Main(string[] words)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        try
        {
            var options = Options.Read(words);
            options.OpenFolders();
            using var accounts = new AccountService(AccountService.FolderIn(options.Data));
            GameServices.HandOver(accounts, accounts.DeviceId);
            Display.Check();
            using var window = new GameWindow(options.Size);
            using var sound = new SoundDevice();
            return new Session(options, window).Run();
        }
        catch (Exception error)
        {
            Console.Error.WriteLine($"Touchline: {(error is ContentException or IOException ? error.Message : $"{error.GetType().Name}: {error.Message} ({error.StackTrace?.Split('\n')[0].Trim()})")}");
            return 1;
        }
    }
}
