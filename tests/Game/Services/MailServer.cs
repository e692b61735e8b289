using System.Buffers;
using System.Collections.Concurrent;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Game.App.Saves;
using Game.Testing;
using MimeKit;
using SmtpServer;
using SmtpServer.Authentication;
using SmtpServer.ComponentModel;
using SmtpServer.Protocol;
using SmtpServer.Storage;

namespace Tests.Services;

/// <summary>A real mail server on loopback that asks for TLS and a login, and the game's settings for it.</summary>
sealed class MailServer : IDisposable
{
    public const string Password = "only-for-this-test";
    const string Sender = "game@touchline.test";

    readonly CancellationTokenSource end = new(TimeSpan.FromMinutes(2));

    public MailServer(bool isTrusted = true)
    {
        var (certificate, port) = (LoopbackCertificate.Make(), FreePort());
        var options = new SmtpServerOptionsBuilder().ServerName("localhost")
            .Endpoint(point => point.Endpoint(new(IPAddress.Loopback, port)).AuthenticationRequired().Certificate(certificate)).Build();
        var services = new ServiceProvider();
        services.Add((IMessageStore)new Inbox(Received));
        services.Add((IUserAuthenticator)new DelegatingUserAuthenticator((user, password) => (user, password) == (Sender, Password)));
        _ = new SmtpServer.SmtpServer(options, services).StartAsync(end.Token);
        Assert.True(SpinWait.SpinUntil(
            () => IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpListeners().Any(open => open.Port == port),
            TimeSpan.FromSeconds(30)));

        var account = MailSettings.OfTheBuild;
        (account.Host, account.Port, account.Sender, account.Support) = ("127.0.0.1", port, Sender, "support@touchline.test");
        Credentials.Set(MailSettings.PasswordName, Password);
        if (isTrusted)
            MailUtils.NewClient = () => new() { ServerCertificateValidationCallback = (_, shown, _, _) => certificate.Equals(shown) };
    }

    public ConcurrentQueue<MimeMessage> Received { get; } = [];

    /// <summary>The mails go in real time, while a test's frames take none.</summary>
    public static void WaitUntil(Func<bool> holds) => TestGame.Current.Await(holds, secondsOfFrame: 0.01f);

    public static void WaitForSends(int count) =>
        WaitUntil(() => TestGame.Current.Lines("SUPPORT").Count(line => line.StartsWith("Liberando")) >= count);

    sealed class Inbox(ConcurrentQueue<MimeMessage> received) : MessageStore
    {
        public override Task<SmtpResponse> SaveAsync(
            ISessionContext context, IMessageTransaction transaction, ReadOnlySequence<byte> buffer, CancellationToken cancellationToken)
        {
            received.Enqueue(MimeMessage.Load(new MemoryStream(buffer.ToArray()), cancellationToken));
            return Task.FromResult(SmtpResponse.Ok);
        }
    }

    static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    public void Dispose()
    {
        MailUtils.NewClient = () => new();
        end.Cancel();
    }
}
