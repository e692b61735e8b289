namespace GameServer;

/// <summary>What the server was asked for on the command line. Tests change the rest.</summary>
public sealed record ServerOptions
{
    const string Usage = "--data DIR --address URL --certificate FILE.pfx --plain-http yes";

    /// <summary>The card is written here. All that is private lies in a folder below.</summary>
    public string Data { get; init; } = Storage.UsualFolder;
    /// <summary>As the games will call it. Anything but the loopback address has the server listen to the whole network.</summary>
    public Uri Address { get; init; } = new("http://127.0.0.1:8080");
    /// <summary>For HTTPS. Its password stands in the variable TOUCHLINE_CERTIFICATE_PASSWORD.</summary>
    public string? Certificate { get; init; }
    public bool AllowPlainHttp { get; init; }

    public int PlaysOfAMatch { get; init; } = 6;
    /// <summary>Wrong passwords that one address may try on one account in a minute.</summary>
    public int AttemptsAMinute { get; init; } = 10;
    /// <summary>Connections that one address may have open. A game has one or two, and some players share an address.</summary>
    public int LinesOfAnAddress { get; init; } = 50;
    /// <summary>With less room on the drive, nobody gets a new account, uploads anything or sends long texts.</summary>
    public long LeastFreeBytes { get; init; } = 1024 * 1024 * 1024;
    public TimeProvider Time { get; init; } = TimeProvider.System;

    public string CardFile => Path.Combine(Data, ServerCard.FileName);
    public string Folder => Path.Combine(Data, "server");

    public static ServerOptions Read(string[] words) => words.Chunk(2).Aggregate(new ServerOptions(), (options, pair) => pair switch
    {
        ["--data", var folder] => options with { Data = Path.GetFullPath(folder) },
        ["--address", var text] when Uri.TryCreate(text, UriKind.Absolute, out var address) => options with { Address = address },
        ["--certificate", var file] => options with { Certificate = file },
        ["--plain-http", "yes"] => options with { AllowPlainHttp = true },
        _ => throw new ArgumentException($"'{string.Join(' ', pair)}' is not understood. The options are {Usage}"),
    });
}
