using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Game.Testing;

namespace Tests.Journeys;

/// <summary>The real game asks an https server on loopback. A process learns whom it trusts only at its start, hence the window.</summary>
public sealed class RemoteConfigJourneyTests
{
    const string Values = """{ "free_retry": 1 }""";

    [Theory]
    [InlineData(true, "Remote data loaded and ready")]
    [InlineData(false, "Fetch encountered an error")]
    public async Task Values_are_taken_only_from_a_server_whose_certificate_is_trusted(bool isTrusted, string logged)
    {
        using var journey = new Journey();
        using var certificate = LoopbackCertificate.Make();
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var serving = ServeOnce(listener, certificate);
        var (address, trusted) = ($"https://{listener.LocalEndpoint}/remote.json", Path.Combine(journey.Data, "trusted.pem"));
        Directory.CreateDirectory(journey.Data);
        File.WriteAllText(Path.Combine(journey.Data, "settings.json"), $$"""{ "REMOTE_CONFIG": "{{address}}" }""");
        File.WriteAllText(trusted, certificate.ExportCertificatePem());
        if (isTrusted) journey.Variables["SSL_CERT_FILE"] = trusted;

        Assert.True(journey.Play("expect Button_Play\nwait 3\nquit", "--career Kim --size 270x480") == 0, journey.Errors);

        await serving.WaitAsync(TimeSpan.FromSeconds(10));
        Assert.Contains(logged, File.ReadAllText(Path.Combine(journey.Data, "log.txt")));
    }

    static async Task ServeOnce(TcpListener listener, X509Certificate2 certificate)
    {
        using var client = await listener.AcceptTcpClientAsync().ConfigureAwait(false);
        using var secure = new SslStream(client.GetStream());
        try
        {
            await secure.AuthenticateAsServerAsync(certificate);
            var request = new StreamReader(secure);
            while (await request.ReadLineAsync() is { Length: > 0 }) { }
            await secure.WriteAsync(Encoding.UTF8.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {Values.Length}\r\n\r\n{Values}"));
        }
        catch (Exception refused) when (refused is AuthenticationException or IOException)
        {
            // A game that does not trust the certificate hangs up.
        }
    }
}
