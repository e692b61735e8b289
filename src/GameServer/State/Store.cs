using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace GameServer;

/// <summary>All that the server remembers, in one SQLite file. Values enter a query as $1, $2 and so on.</summary>
sealed class Store : IDisposable
{
    const int IdLength = 20;
    const string Tables = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = NORMAL;
        CREATE TABLE IF NOT EXISTS accounts (
            id INTEGER PRIMARY KEY, name TEXT UNIQUE, platform TEXT, email TEXT, hash TEXT, nexthash TEXT, token TEXT, profile TEXT);
        CREATE TABLE IF NOT EXISTS profiles (
            id TEXT PRIMARY KEY, account INTEGER, friendcode TEXT UNIQUE, name TEXT, club TEXT, clubname TEXT, country TEXT, nation TEXT,
            league TEXT DEFAULT '', points INTEGER DEFAULT 0, offlinepoints INTEGER, match TEXT DEFAULT '', views INTEGER DEFAULT 0,
            coins INTEGER DEFAULT 0, gems INTEGER DEFAULT 0, purchasedcoins INTEGER DEFAULT 0, purchasedgems INTEGER DEFAULT 0);
        CREATE INDEX IF NOT EXISTS profiles_of_account ON profiles (account);
        CREATE INDEX IF NOT EXISTS ranking ON profiles (league, points DESC);
        CREATE TABLE IF NOT EXISTS texts (profile TEXT, kind TEXT, text TEXT, PRIMARY KEY (profile, kind));
        CREATE TABLE IF NOT EXISTS likes (profile TEXT, account INTEGER, PRIMARY KEY (profile, account));
        CREATE TABLE IF NOT EXISTS friends (profile TEXT, friend TEXT, PRIMARY KEY (profile, friend));
        CREATE TABLE IF NOT EXISTS items (profile TEXT, item TEXT, quantity INTEGER, PRIMARY KEY (profile, item));
        CREATE TABLE IF NOT EXISTS gifts (account INTEGER, code TEXT, PRIMARY KEY (account, code));
        CREATE TABLE IF NOT EXISTS prizes (profile TEXT, prize TEXT);
        CREATE TABLE IF NOT EXISTS matches (id TEXT PRIMARY KEY, json TEXT);
        CREATE TABLE IF NOT EXISTS lastweek (
            league TEXT, position INTEGER, points INTEGER, name TEXT, clubname TEXT, nation TEXT, PRIMARY KEY (league, position));
        CREATE TABLE IF NOT EXISTS weeks (number INTEGER PRIMARY KEY);
        """;

    readonly string file;
    readonly Database writer;
    readonly Lock writersTurn = new();
    /// <summary>Connections for reading that are free. There come to be as many as threads have read at the same time.</summary>
    readonly ConcurrentBag<Database> readers = [];
    /// <summary>The connection of the transaction that this thread is in.</summary>
    readonly ThreadLocal<Database?> current = new();

    public Store(string folder)
    {
        file = Path.Combine(folder, "server.db");
        writer = Database.OpenToWrite(file);
        writer.Execute(Tables);
    }

    Database Connection => current.Value ?? throw new InvalidOperationException("the store is used outside Atomically and Reading");

    public static string NewId() => RandomNumberGenerator.GetHexString(IdLength, lowercase: true);

    /// <summary>For work that changes something: one at a time, and all or nothing.</summary>
    public T Atomically<T>(Func<T> work)
    {
        lock (writersTurn) return InTransaction(writer, work);
    }

    /// <summary>For work that only reads. It waits for nobody, and sees the store as the last finished change left it.</summary>
    public T Reading<T>(Func<T> work)
    {
        if (!readers.TryTake(out var reader)) reader = Database.OpenToRead(file);
        try { return InTransaction(reader, work); }
        finally { readers.Add(reader); }
    }

    T InTransaction<T>(Database connection, Func<T> work)
    {
        connection.Change("BEGIN");
        current.Value = connection;
        try
        {
            var answer = work();
            connection.Change("COMMIT");
            return answer;
        }
        catch
        {
            connection.Change("ROLLBACK");
            throw;
        }
        finally { current.Value = null; }
    }

    public List<Dictionary<string, string>> Rows(string query, params object[] values) => Connection.Rows(query, Numbered(values));
    public Dictionary<string, string>? Row(string query, params object[] values) => Rows(query, values).FirstOrDefault();
    /// <summary>The first value of the first row.</summary>
    public string? Text(string query, params object[] values) => Row(query, values)?.Values.First();
    public int Number(string query, params object[] values) => int.TryParse(Text(query, values), out var number) ? number : 0;
    /// <summary>Whether a row was changed.</summary>
    public bool Change(string command, params object[] values) => Connection.Change(command, Numbered(values)) > 0;

    static (string, object)[] Numbered(object[] values) => [.. values.Select((value, i) => ($"{i + 1}", value))];

    /// <summary>The writer goes last: only it can fold the write-ahead log back into the file.</summary>
    public void Dispose()
    {
        foreach (var reader in readers) reader.Dispose();
        writer.Dispose();
        current.Dispose();
    }
}
