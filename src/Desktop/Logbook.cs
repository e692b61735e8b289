using System.Reflection;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Writes all that the game logs to a file, and keeps that of the run before. What went wrong is also told on the console: once,
/// and in one line.</summary>
sealed class Logbook : IDisposable
{
    /// <summary>A game that runs for days must not fill the disk.</summary>
    const int MostLines = 200_000;
    public const string StartTag = "START";

    readonly string file;
    readonly HashSet<string> told = [];
    readonly Lock turn = new();
    readonly StreamWriter writer;
    int lines;
    bool isEnding;

    /// <param name="seed">With the same one, and a copy of the folder, a run can be played again.</param>
    public Logbook(string file, int seed)
    {
        this.file = file;
        if (File.Exists(file)) Storage.Replace(file, Path.ChangeExtension(file, ".old.txt"));
        writer = Storage.Insist(() => new StreamWriter(file) { AutoFlush = true });
        Log.Written += Hear;
        AppDomain.CurrentDomain.UnhandledException += HearEnd;
        var version = typeof(Logbook).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion;
        Log.Write(StartTag, $"Touchline {version}, {Clock.Now:yyyy-MM-dd HH:mm}, seed {seed}");
        Log.Write(StartTag, $"{RuntimeInformation.OSDescription} ({RuntimeInformation.RuntimeIdentifier})");
    }

    /// <summary>An exception was caught so that the game goes on.</summary>
    public bool HasCaughtError { get; private set; }
    /// <summary>An exception was caught, or content is missing. The game's own error lines do not count: some are ordinary news.</summary>
    public bool HasFault => told.Count > 0;

    /// <summary>Content and files speak for themselves. Any other exception is a mistake in the code, and its place helps.</summary>
    public static string Describe(Exception error) => error is ContentException or IOException or UnauthorizedAccessException
        ? error.Message
        : $"{error.GetType().Name}: {error.Message} ({error.StackTrace?.Split('\n')[0].Trim()})";

    /// <summary>Keeps what ends the game. Whoever started it tells the player.</summary>
    /// <returns>False: as a condition of "catch" this comes before anything is closed, and catches nothing.</returns>
    public bool HearEnd(Exception error)
    {
        isEnding = true;
        Log.Error("This ended the game", error);
        return false;
    }

    /// <summary>On another thread nobody can catch it.</summary>
    void HearEnd(object sender, UnhandledExceptionEventArgs end) => HearEnd((Exception)end.ExceptionObject);

    void Hear(LogLine line)
    {
        lock (turn)
        {
            HasCaughtError |= line.Error is not null;
            var fault = FaultIn(line);
            // A fault in frame code comes again in every frame.
            if (fault is not null && !told.Add(fault)) return;
            if (fault is not null && !isEnding) Notice.Write(fault);
            Write(line);
        }
    }

    string? FaultIn(LogLine line) => line switch
    {
        { Error: ContentException error } => $"{line.PlainText}: {error.Message}",
        { Error: { } error } => $"{line.PlainText}: {Describe(error)}. More in {file}",
        { Tag: Engine.Missing.LogTag } => line.PlainText,
        _ => null,
    };

    void Write(LogLine line)
    {
        if (++lines > MostLines && line.Error is null) return;
        // A full disk does not end the game. The next line tries again.
        try { writer.WriteLine($"{Clock.Real,8:0.00} {line}"); }
        catch (IOException) { }
    }

    public void Dispose()
    {
        AppDomain.CurrentDomain.UnhandledException -= HearEnd;
        Log.Written -= Hear;
        try { writer.Dispose(); }
        catch (IOException) { }
    }
}
