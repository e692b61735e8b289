using System.Text.Json.Nodes;

namespace Game.Services;

/// <summary>One line of JSON for each record. A full file becomes the one older file, so both stay small.</summary>
public sealed class RecordFile(string path, int mostBytes = RecordFile.UsualBytes) : IRecords
{
    const int UsualBytes = 1024 * 1024;

    readonly Lock turn = new();
    /// <summary>What another program's hold on the file has kept out. It goes with the next record, so no frame waits for it.</summary>
    string unwritten = "";
    bool hasFailed;

    public void Add(string kind, JsonObject values)
    {
        var line = new JsonObject { ["time"] = $"{Clock.Service:s}Z", ["kind"] = kind, ["values"] = values }.ToJsonString() + "\n";
        lock (turn)
        {
            unwritten = unwritten.Length < mostBytes ? unwritten + line : line;
            try
            {
                if (new FileInfo(path) is { Exists: true } file && file.Length + unwritten.Length > mostBytes)
                    Storage.Replace(path, Path.ChangeExtension(path, $".old{file.Extension}"));
                File.AppendAllText(path, unwritten);
                unwritten = "";
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                if (!hasFailed) Log.Write("LOG", $"{path} cannot be written: {error.Message}", LogLevel.Warning);
                hasFailed = true;
            }
        }
    }
}
