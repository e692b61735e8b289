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

    readonly Database database;
    readonly Lock turn = new();

    public Store(string folder)
    {
        database = Database.OpenToWrite(Path.Combine(folder, "server.db"));
        database.Execute(Tables);
    }

    public static string NewId() => RandomNumberGenerator.GetHexString(IdLength, lowercase: true);

    /// <summary>One at a time, and all or nothing. The other methods may be called only from inside.</summary>
    public T Atomically<T>(Func<T> work)
    {
        lock (turn)
        {
            Change("BEGIN");
            try
            {
                var answer = work();
                Change("COMMIT");
                return answer;
            }
            catch
            {
                Change("ROLLBACK");
                throw;
            }
        }
    }

    public List<Dictionary<string, string>> Rows(string query, params object[] values) => database.Rows(query, Numbered(values));
    public Dictionary<string, string>? Row(string query, params object[] values) => Rows(query, values).FirstOrDefault();
    /// <summary>The first value of the first row.</summary>
    public string? Text(string query, params object[] values) => Row(query, values)?.Values.First();
    public int Number(string query, params object[] values) => int.TryParse(Text(query, values), out var number) ? number : 0;
    /// <summary>Whether a row was changed.</summary>
    public bool Change(string command, params object[] values) => database.Change(command, Numbered(values)) > 0;

    static (string, object)[] Numbered(object[] values) => [.. values.Select((value, i) => ($"{i + 1}", value))];

    public void Dispose() => database.Dispose();
}
