using Game.App.Saves;

namespace Game.Services;

/// <summary>The mail account of the build. Its password is never part of the content: it lies with the credentials.</summary>
public sealed class MailSettings
{
    public const string PasswordName = "SUPPORT_MAIL_PASSWORD";

    public string Host = "", Sender = "", Support = "";
    public int Port = 587;

    public static MailSettings OfTheBuild => Tuning.Load<MailSettings>("SupportMail");
    public static string Password => Credentials.Get(PasswordName) ?? "";

    public bool IsComplete => Host != "" && Sender != "" && Support != "";
}
