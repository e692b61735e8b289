using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tests.Online;

/// <summary>Writes down each HTTP request as it arrives, and answers what the test says. Status 0 cuts the connection.</summary>
sealed class ScriptedServer : IDisposable
{
    public sealed record Seen(string Line, Dictionary<string, string> Headers, string Body);

    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public ScriptedServer()
    {
        listener.Start();
        Task.Run(async () => { while (true) Serve(await listener.AcceptTcpClientAsync()); });
    }

    public ServerCard Card => new($"http://{listener.LocalEndpoint}", "0123456789abcdef0123456789abcdef", "");
    public ConcurrentQueue<Seen> Requests { get; } = [];
    public Func<Seen, (int Status, string Body)> Answer { get; set; } = _ => (200, "{}");

    void Serve(TcpClient connection)
    {
        using var reader = new StreamReader(connection.GetStream(), Encoding.Latin1);
        var line = reader.ReadLine()!.Replace(" HTTP/1.1", "");
        Dictionary<string, string> headers = [];
        while (reader.ReadLine()?.Split(": ", 2) is [var name, var value]) headers[name] = value;
        var body = new char[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
        if (body.Length > 0) reader.ReadBlock(body);
        var seen = new Seen(line, headers, new(body));
        Requests.Enqueue(seen);

        var (status, text) = Answer(seen);
        var head = $"HTTP/1.1 {status} X\r\nConnection: close\r\nSet-Cookie: session=abc; Path=/\r\nContent-Length: {text.Length}\r\n\r\n";
        reader.BaseStream.Write(Encoding.Latin1.GetBytes(status == 0 ? "HTTP/1.1 200 X\r\nContent-Length: 99\r\n\r\n{" : head + text));
    }

    public void Dispose() => listener.Dispose();
}
