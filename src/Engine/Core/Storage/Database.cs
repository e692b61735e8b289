using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Engine;

/// <summary>An SQLite file. Values go into a query as parameters: "WHERE level = $level", ("level", 3).</summary>
public sealed class Database : IDisposable
{
    /// <summary>Another program may be writing. The game does not wait long for it.</summary>
    const int PatienceSeconds = 1;

    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> prepared = [];

    Database(string file, SqliteOpenMode mode)
    {
        File = file;
        // Without a pool the file is free as soon as this is disposed of: it can be moved away or copied.
        var how = new SqliteConnectionStringBuilder { DataSource = file, Mode = mode, Pooling = false, DefaultTimeout = PatienceSeconds };
        connection = new(how.ToString());
        connection.Open();
    }

    public string File { get; }

    public static Database OpenToRead(string file) => new(file, SqliteOpenMode.ReadOnly);

    /// <summary>Creates the file when there is none.</summary>
    public static Database OpenToWrite(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        return new(file, SqliteOpenMode.ReadWriteCreate);
    }

    /// <summary>Each row by the names of its columns. What is empty in the file is an empty text.</summary>
    public List<Dictionary<string, string>> Rows(string query, params ReadOnlySpan<(string Name, object Value)> values)
    {
        using var reader = Prepare(query, values).ExecuteReader();
        var rows = new List<Dictionary<string, string>>();
        while (reader.Read())
        {
            var row = new Dictionary<string, string>(reader.FieldCount, StringComparer.OrdinalIgnoreCase);
            for (var column = 0; column < reader.FieldCount; column++)
                row[reader.GetName(column)] = Convert.ToString(reader.GetValue(column), CultureInfo.InvariantCulture) ?? "";
            rows.Add(row);
        }
        return rows;
    }

    /// <summary>The number of rows that were changed.</summary>
    public int Change(string command, params ReadOnlySpan<(string Name, object Value)> values) =>
        Prepare(command, values).ExecuteNonQuery();

    /// <summary>Several commands that need no values.</summary>
    public void Execute(string commands)
    {
        using var command = connection.CreateCommand();
        command.CommandText = commands;
        command.ExecuteNonQuery();
    }

    /// <summary>Copies the whole file while it is in use.</summary>
    public void CopyTo(string file)
    {
        using var copy = OpenToWrite(file);
        connection.BackupDatabase(copy.connection);
    }

    SqliteCommand Prepare(string text, ReadOnlySpan<(string Name, object Value)> values)
    {
        if (!prepared.TryGetValue(text, out var command))
        {
            prepared[text] = command = connection.CreateCommand();
            command.CommandText = text;
        }
        command.Parameters.Clear();
        foreach (var (name, value) in values) command.Parameters.AddWithValue($"${name}", value);
        return command;
    }

    public void Dispose()
    {
        foreach (var command in prepared.Values) command.Dispose();
        connection.Dispose();
    }
}
