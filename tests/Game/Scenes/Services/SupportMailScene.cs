using Tests.Services;

namespace Tests.Visual;

/// <summary>A player writes to us from the settings, forgets his address at first, and is thanked when the mail has gone.</summary>
sealed class SupportMailScene : MenuScene
{
    protected override void Steps()
    {
        StartAtHome();
        var server = Use(new MailServer());
        Scenes.Root.All<SettingsPanel>().Single().Object.Active = true;
        Seconds(0.5f);
        Picture("settings");
        Tap("Settings_Data/Button_Support");
        Tap("Container_Base/Button_Send");
        Seconds(0.5f);
        Picture("no address");
        Tap("Container_Input_Field_Mail/Label_Name_User");
        TypeText("me@example.test");
        Tap("Container_Base/Button_Send");
        MailServer.WaitForSends(1);
        Expect(Texts.Get("K_SupportCentreThankYou"));
        Seconds(0.5f);
        Picture("thanks");
        Check("one mail has come", () => server.Received.Single().HtmlBody!.Contains("&lt;Sin mensaje&gt;"));
    }
}
