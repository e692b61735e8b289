using System.Globalization;
using BackEnd;

namespace Desktop;

static class Program
{
    /// <summary>The sound library needs [STAThread] on Windows.</summary>
    [STAThread]
    static int Main(string[] words)
    {
        NativeHeap.KeepSmall();
        Notice.ShowsBoxes = !words.Contains(Options.ScriptOption);
        Device.Language = CultureInfo.CurrentUICulture.EnglishName.Split(' ')[0];
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        try { return Play(Options.Read(words)); }
        catch (Exception error)
        {
            Notice.Show(Logbook.Describe(error));
            return 1;
        }
    }

    static int Play(Options options)
    {
        // Settings and log stand beside the data folder, not in it: that one is sent as a whole.
        Storage.Folder = Path.Combine(options.Data, "data");
        Storage.Prepare();
        using var claim = Storage.Claim(options.Data);
        var seed = options.Seed ?? Environment.TickCount;
        Dice.Seed(seed);
        using var logbook = new Logbook(Path.Combine(options.Data, "log.txt"), seed);
        try { return Play(options, logbook); }
        catch (Exception error) when (logbook.HearEnd(error)) { throw; }
    }

    static int Play(Options options, Logbook logbook)
    {
        var content = WarmUp.Begin(options.Data);
        KamunoCrashlytics.RecordTo(new RecordFile(Path.Combine(options.Data, "crashes.jsonl")));
        Settings.Open(Path.Combine(options.Data, "settings.json"));
        Loop.TakeThread();
        using var accounts = new AccountService(AccountService.FolderIn(options.Data));
        GameServices.HandOver(accounts, accounts.DeviceId);
        GameServices.Analytics = new RecordFile(Path.Combine(options.Data, "analytics.jsonl"));
        GameServices.Notifications = new TimedNotificationProvider(TimeProvider.System, Notifier.Show);
        GameServices.LocalServerCard = Path.Combine(Storage.UsualFolder, ServerCard.FileName);
        Display.Check();
        if (options.Script is null) Device.OpeningLink += WebBrowser.Open;
        using var window = new GameWindow(options.Size, options.PaintsOnCard, options.IsRetina);
        using IDisposable listener = options.Tape is { } file ? new Tape(file) : new SoundDevice();
        content.GetAwaiter().GetResult();
        GameWindow.ShowIcon();
        return new Session(options, window, logbook).Run();
    }
}
