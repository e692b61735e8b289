using System.IO.Compression;
using Microsoft.AspNetCore.Http;

namespace GameServer;

/// <summary>News, time, configuration, and each account's one saved archive.</summary>
sealed class OtherOperations(Catalogue catalogue, ServerOptions options) : IOperations
{
    public void Offer(Gate gate)
    {
        gate.Get("/news", _ => catalogue.News);
        gate.Get("/config", _ => catalogue.Config);
        gate.Get("/time", _ => new { ServerTime = $"{options.Time.GetUtcNow():yyyy-MM-dd HH:mm:ss}" });
        gate.Transfer(HttpMethods.Put, "/savegame", Save);
        gate.Transfer(HttpMethods.Get, "/savegame", Restore);
    }

    /// <summary>The archive is never unpacked here. It only has to be one, so that a broken upload replaces no good one.</summary>
    object Save(Request request)
    {
        try
        {
            using var archive = new ZipArchive(request.Upload);
            request.Upload.Position = 0;
            Storage.WriteSafely(FileOf(request), request.Upload);
            return Gate.Done;
        }
        catch (Exception error) when (error is InvalidDataException or IOException) { throw new Refusal(CLOUD_STORAGE_ERROR); }
    }

    object Restore(Request request) =>
        File.Exists(FileOf(request)) ? File.OpenRead(FileOf(request)) : throw new Refusal(DATA_FILE_NOT_FOUND);

    string FileOf(Request request) => Path.Combine(options.Folder, "saves", $"{request.Account}.zip");
}
