namespace GameServer;

static class Program
{
    static async Task<int> Main(string[] words)
    {
        try
        {
            var options = ServerOptions.Read(words);
            using var server = new Server(options);
            Console.WriteLine($"The game server answers at {server.Card.Address}. Ctrl+C stops it.");
            Console.WriteLine(options.Data == Storage.UsualFolder
                ? $"Games on this machine find it by themselves. A friend needs a copy of {options.CardFile}"
                : $"A game needs a copy of {options.CardFile} beside its settings.json");
            await server.Stopped;
            return 0;
        }
        catch (Exception error) when (error is ArgumentException or IOException or InvalidDataException or UnauthorizedAccessException
            or System.Security.Cryptography.CryptographicException or System.Net.Sockets.SocketException or System.Data.Common.DbException)
        {
            Console.Error.WriteLine(error.Message);
            return 1;
        }
    }
}
