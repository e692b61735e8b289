using System.Text.Json.Nodes;

namespace Game.Services;

/// <summary>One line of JSON for each record. A full file becomes the one older file, so both stay small.</summary>
public sealed class RecordFile(string path, int mostBytes = RecordFile.UsualBytes) : IRecords
{
    const int UsualBytes = 1024 * 1024;

    bool hasFailed;

    public void Add(string kind, JsonObject values)
    {
        var line = new JsonObject { ["time"] = $"{Clock.Service:s}Z", ["kind"] = kind, ["values"] = values }.ToJsonString() + "\n";
        try
        {
            if (new FileInfo(path) is { Exists: true } file && file.Length + line.Length > mostBytes)
                File.Move(path, Path.ChangeExtension(path, $".old{file.Extension}"), overwrite: true);
            File.AppendAllText(path, line);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed) Log.Write("LOG", $"{path} cannot be written: {error.Message}", LogLevel.Warning);
            hasFailed = true;
        }
    }
}
