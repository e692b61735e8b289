/*
 * Turns an archive of saves into a mail and tells through a task whether the sending went through.
 * SendSaveData first gathers what depends on the game's state: the subject, the HTML, the account
 * and the file dates. SendMail then runs on a worker, where it builds the message, connects,
 * authenticates, sends and disconnects, and it disposes of the archive at the end. A failure there
 * comes back as false instead of an exception, and the log lines are posted to the loop.
 */
using MailKit.Net.Smtp;
using MailKit.Security;
using MimeKit;

namespace Game.Services;

/// <summary>Builds a support mail on the game's thread, and sends it beside the running game.</summary>
public static class MailUtils
{
    internal const string LogTag = "SUPPORT";
    /// <summary>
    /// Thirty seconds for a network operation of the client, not for the sending as a whole.
    /// </summary>
    const int PatienceMilliseconds = 30_000;

    /// <summary>A test's client trusts the test's own server.</summary>
    internal static Func<SmtpClient> NewClient { get; set; } = () => new();

    public static string BuildBodyOnUserSend(string email, string body, SystemInfoMail device) => MailBody.Of(email, body, device);

    /// <summary>True when the server has taken it. The archive is deleted in any case.</summary>
    public static Task<bool> SendSaveData(SupportArchive archive, string email, string body, SystemInfoMail device,
        bool autoRecovery = false, bool wrongData = false, string extraInfo = "")
    {
        // wrongData matters only together with autoRecovery: (false, true) still gets the plain
        // subject and no header, (true, true) the one for wrong data, and (true, false) the one
        // for a corrupt competition.
        var (subject, header) = (autoRecovery, wrongData) switch
        {
            (false, _) => ("[SOPORTE] SAVES", ""),
            (_, true) => ("[ERROR] Error en los datos de competiciones",
                "<h3 style=\"color:#ff6700;\"><b>MENSAJE AUTOENVIADO POR ERROR EN LOS DATOS</b></h3>"),
            _ => ("[ERROR] Autorecuperación de error competiciones corrupto",
                "<h3 style=\"color:red;\"><b>MENSAJE AUTOENVIADO POR DATOS CORRUPTOS</b></h3>"),
        };
        // An automatic report hands MailBody two empty texts, which makes it leave out the sender
        // and message lines.
        var html = autoRecovery ? $"{header}<br>{extraInfo}<br>{MailBody.Of("", "", device)}" : MailBody.Of(email, body, device);
        // These are read before the worker starts, so it works with finished values and does not
        // reach into the game's settings while the game runs on.
        var (account, password, disposition) = (MailSettings.OfTheBuild, MailSettings.Password, Disposition());
        // The message is passed as a function so that the archive is opened inside SendMail's try:
        // a file that cannot be opened then gives false like any other failure.
        return Task.Run(() => SendMail(account, password, archive, () =>
        {
            var attachment = new MimePart("application", "octet-stream")
            {
                Content = new MimeContent(File.OpenRead(archive.File)),
                ContentDisposition = disposition,
                ContentTransferEncoding = ContentEncoding.Base64,
                FileName = Path.GetFileName(archive.File),
            };
            var parts = new Multipart("mixed") { new TextPart("html") { Text = html }, attachment };
            return new([MailboxAddress.Parse(account.Sender)], [MailboxAddress.Parse(account.Support)], subject, parts);
        }));
    }

    /// <summary>The attachment carries the dates of the file that lists the careers, or the present when there is none.</summary>
    static ContentDisposition Disposition()
    {
        var list = new FileInfo(Storage.PathOf("Profiles"));
        return new(ContentDisposition.Attachment)
        {
            CreationDate = list.Exists ? list.CreationTime : Clock.Now,
            ModificationDate = list.Exists ? list.LastWriteTime : Clock.Now,
            ReadDate = list.Exists ? list.LastAccessTime : Clock.Now,
        };
    }

    static bool SendMail(MailSettings account, string password, SupportArchive archive, Func<MimeMessage> build)
    {
        try
        {
            // Locals are disposed in reverse order: the client, the message with its open file,
            // then the archive. Were the archive declared after the message, its folder would be
            // deleted while the attachment is still open, which Windows refuses.
            using var sent = archive;
            using var message = build();
            using var client = NewClient();
            client.Timeout = PatienceMilliseconds;
            // The connection starts in plain text and must be upgraded; a server without STARTTLS
            // fails here, before the password is sent.
            client.Connect(account.Host, account.Port, SecureSocketOptions.StartTls);
            client.Authenticate(account.Sender, password);
            client.Send(message);
            client.Disconnect(quit: true);
            return true;
        }
        catch (Exception error)
        {
            Loop.Post(() => Log.Write(LogTag, $"Exception caught in CreateMessageWithAttachment(): {error}", LogLevel.Error));
            return false;
        }
        finally { Loop.Post(() => Log.Write(LogTag, "Liberando memoria del mail.")); }
    }
}
