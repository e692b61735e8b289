using System.IO.Compression;
using Game.App.Saves;
using MimeKit;

namespace Tests.Services;

public sealed class SupportMailTests : IDisposable
{
    readonly AccountGame account = new();

    public void Dispose() => account.Dispose();

    static SendProfileData Support => SendProfileData.Instance;

    static bool IsTold(string key) => Sight.PlaceOf(Texts.Get(key)) is not null;

    static Dictionary<string, string> Unpack(MimeMessage mail)
    {
        var attachment = (MimePart)Assert.Single(mail.Attachments);
        Assert.Equal(("Profiles.zip", "application/octet-stream"), (attachment.FileName, attachment.ContentType.MimeType));
        var bytes = new MemoryStream();
        attachment.Content!.DecodeTo(bytes);
        using var archive = new ZipArchive(bytes);
        return archive.Entries.ToDictionary(entry => entry.FullName, entry => new StreamReader(entry.Open()).ReadToEnd());
    }

    [Fact]
    public void The_players_mail_arrives_with_his_words_encoded_and_his_saves_but_no_password()
    {
        using var server = new MailServer();
        Storage.WriteText("0/Career.txt", "his career");
        Settings.Set("LOGIN_PASSWD_DATA", "the server's secret");
        Support.ShowSupportPopup();
        Support.OnPopUpButton(PopUpButtons.BT_OK, "me@example.test", "<script>goal & more</script>");
        Assert.False(IsTold("K_SupportCentreThankYou"));
        MailServer.WaitForSends(1);

        var mail = Assert.Single(server.Received);
        Assert.Equal(("[SOPORTE] SAVES", "support@touchline.test"), (mail.Subject, mail.To.ToString()));
        Assert.Contains("<li><b>Enviado por:</b> me@example.test</li>", mail.HtmlBody);
        Assert.Contains("<pre><i>&lt;script&gt;goal &amp; more&lt;/script&gt;</i></pre>", mail.HtmlBody);
        Assert.DoesNotContain("Profile ID", mail.HtmlBody);
        var files = Unpack(mail);
        Assert.Equal("his career", files["data/0/Career.txt"]);
        var settings = Encryption.Decrypt(files["data/PlayerPrefs.txt"], Encryption.Password);
        Assert.Contains("SETTINGS_EMAILS_SENT", settings);
        Assert.DoesNotContain(files.Values.Append(settings), text => text.Contains("secret") || text.Contains(MailServer.Password));
        Assert.Empty(Directory.GetFiles(Storage.Folder, "*.zip"));
        MailServer.WaitUntil(() => IsTold("K_SupportCentreThankYou"));
    }

    [Fact]
    public void Three_mails_go_at_once_and_the_fourth_after_a_pause()
    {
        using var server = new MailServer();
        for (var sent = 0; sent < 3; sent++)
        {
            Assert.True(Support.CheckEmailSending());
            Support.SendData("me@example.test", $"number {sent}");
        }
        var last = Clock.Now;
        MailServer.WaitForSends(3);
        Assert.Equal(3, server.Received.Count(mail => Unpack(mail).Count > 0));

        Clock.Now = last.AddSeconds(54.5);
        Assert.False(Support.CheckEmailSending());
        Clock.Pass(TimeSpan.FromSeconds(1));
        Assert.True(Support.CheckEmailSending());
    }

    [Fact]
    public void A_server_that_cannot_prove_who_it_is_gets_nothing_and_the_player_is_told()
    {
        using var server = new MailServer(isTrusted: false);
        Support.ShowSupportPopup();
        Support.OnPopUpButton(PopUpButtons.BT_OK, "me@example.test", "");
        MailServer.WaitForSends(1);

        Assert.Empty(server.Received);
        Assert.Contains(account.Game.Lines("SUPPORT"), line => line.StartsWith("Exception caught") && line.Contains("SslHandshake"));
        MailServer.WaitUntil(() => IsTold("K_SupportCannotSend"));
    }

    [Fact]
    public void Without_mail_settings_the_player_is_told_that_nothing_can_be_sent()
    {
        Support.ShowSupportPopup();
        account.Game.Seconds(0.5f);
        Assert.True(IsTold("K_SupportCannotSend"));
    }

    [Fact]
    public void The_game_mails_by_itself_once_for_each_cause()
    {
        using var server = new MailServer();
        for (var week = 0; week < 3; week++) SendProfileData.AutoSendDataOnError(true, wrongData: true, $"<b>week {week}</b>");
        SendProfileData.AutoSendDataOnError(true, wrongData: false, "the copies");
        MailServer.WaitForSends(2);

        Assert.Equal(["[ERROR] Autorecuperación de error competiciones corrupto", "[ERROR] Error en los datos de competiciones"],
            server.Received.Select(mail => mail.Subject).Order());
        Assert.Single(server.Received, mail => mail.HtmlBody!.Contains("</h3><br><b>week 0</b><br><h4>"));
    }
}
