namespace Desktop;

/// <summary>Writes all that the game logs to a file. What went wrong is also told on the console: once, and in one line.</summary>
sealed class Logbook : IDisposable
{
    /// <summary>A game that runs for days must not fill the disk.</summary>
    const int MostLines = 200_000;

    readonly string file;
    readonly HashSet<string> told = [];
    readonly Lock turn = new();
    StreamWriter? writer;
    int lines;

    public Logbook(string file)
    {
        this.file = file;
        writer = new(file) { AutoFlush = true };
        Log.Written += Hear;
    }

    /// <summary>An exception was caught so that the game goes on.</summary>
    public bool HasCaughtError { get; private set; }
    /// <summary>An exception was caught, or content is missing. The game's own error lines do not count: some are ordinary news.</summary>
    public bool HasFault => told.Count > 0;

    public static void Tell(string fault) => Console.Error.WriteLine($"Touchline: {fault.ReplaceLineEndings(" ")}");

    /// <summary>Content and files speak for themselves. Any other exception is a mistake in the code, and its place helps.</summary>
    public static string Describe(Exception error) => error is ContentException or IOException or UnauthorizedAccessException
        ? error.Message
        : $"{error.GetType().Name}: {error.Message} ({error.StackTrace?.Split('\n')[0].Trim()})";

    void Hear(LogLine line)
    {
        lock (turn)
        {
            HasCaughtError |= line.Error is not null;
            var fault = FaultIn(line);
            // A fault in frame code comes again in every frame.
            if (fault is not null && !told.Add(fault)) return;
            if (fault is not null) Tell(fault);
            Write(line);
        }
    }

    string? FaultIn(LogLine line) => line switch
    {
        { Error: ContentException error } => $"{line.PlainText}: {error.Message}",
        { Error: { } error } => $"{line.PlainText}: {Describe(error)}. More in {file}",
        { Tag: Missing.LogTag } => line.PlainText,
        _ => null,
    };

    void Write(LogLine line)
    {
        if (++lines > MostLines) return;
        try { writer?.WriteLine($"{Clock.Real,8:0.00} {line}"); }
        // A full disk ends the log, not the game.
        catch (IOException) { writer = null; }
    }

    public void Dispose()
    {
        Log.Written -= Hear;
        writer?.Dispose();
    }
}
