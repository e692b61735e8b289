// Does to a folder what virus scanners do on Windows: whatever file is new or has changed is held for a moment, and nobody else can use it.
// Usage: Scanner FOLDER. It runs until it is ended.

const int HoldMilliseconds = 250, RestMilliseconds = 5;

var known = new Dictionary<string, DateTime>();
while (true)
{
    foreach (var file in Directory.Exists(args[0]) ? new DirectoryInfo(args[0]).GetFiles("*", SearchOption.AllDirectories) : [])
        if (known.GetValueOrDefault(file.FullName) != file.LastWriteTimeUtc) _ = Hold(file);
    await Task.Delay(RestMilliseconds);
}

async Task Hold(FileInfo file)
{
    known[file.FullName] = file.LastWriteTimeUtc;
    try
    {
        await using var held = file.Open(FileMode.Open, FileAccess.Read, FileShare.None);
        Console.WriteLine(file.FullName);
        await Task.Delay(HoldMilliseconds);
    }
    // The game was quicker, or has it open all the time.
    catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
}
