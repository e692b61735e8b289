using System.Globalization;

namespace Game.Services;

/// <summary>Mails the player's saves to the support: when he writes to us, and by itself when a season is damaged.</summary>
public sealed class SendProfileData : Component, ISingle
{
    const int SENDINGS_BEFORE_BLOCK = 2, SECONDS_BLOCKED = 55, NeverSent = -1;
    const string ZIP_FILENAME = "Profiles.zip", DateFormat = "MM/dd/yyyy HH:mm:ss.fff", NoMessage = "<Sin mensaje>";

    /// <summary>The causes for which this run has mailed by itself.</summary>
    static readonly HashSet<string> reported = [];

    SupportPopupConfigurer? supportPopupConfigurer;
    /// <summary>The mails that the player has sent since he last had to pause.</summary>
    int m_sendings;
    DateTime m_lastEmailSent;

    /// <summary>The build has a mail account.</summary>
    public static bool CanSend => MailSettings.OfTheBuild.IsComplete;

    static ZVPopUpMNG Popups => ZVPopUpMNG.Instance;

    public void ShowSupportPopup()
    {
        if (!CanSend) Popups.ShowFadeInFadeOutPopUp("K_SupportCannotSend");
        else if (!CheckEmailSending()) Popups.ShowFadeInFadeOutPopUp("K_SupportMailsLimitReached", plock: true);
        else
        {
            var form = supportPopupConfigurer = Popups.ShowInputSupportPopUp("", "", "", "", OnPopUpButton);
            form.inputFieldEmailLabel.Changed += text => form.SetEmailEmpty(false);
        }
    }

    public void OnPopUpButton(PopUpButtons button, string email, string body)
    {
        if (button != PopUpButtons.BT_OK) CloseForm();
        else if (string.IsNullOrWhiteSpace(email)) supportPopupConfigurer?.SetEmailEmpty(true);
        else
        {
            CloseForm();
            Run(TellOutcome(SendData(email, string.IsNullOrWhiteSpace(body) ? NoMessage : body)));
        }
    }

    void CloseForm()
    {
        if (supportPopupConfigurer.OrNone() is { } form) Popups.Withdraw(form.Object);
    }

    static IEnumerator<Wait> TellOutcome(Task<bool> sending)
    {
        yield return sending;
        Popups.ShowFadeInFadeOutPopUp(sending.Result ? "K_SupportCentreThankYou" : "K_SupportCannotSend");
    }

    public bool CheckEmailSending()
    {
        LoadData();
        if (m_sendings < SENDINGS_BEFORE_BLOCK) return true;
        // A date that lies ahead, after the clock was put back, blocks nobody.
        if ((Clock.Now - m_lastEmailSent).TotalSeconds is >= 0 and < SECONDS_BLOCKED) return false;
        m_sendings = 0;
        return true;
    }

    /// <summary>A date that cannot be read is long ago.</summary>
    public void LoadData()
    {
        m_sendings = Settings.Get(PlayerPrefKeys.SETTINGS_EMAILS_SENT, NeverSent);
        var date = Settings.Get(PlayerPrefKeys.SETTINGS_LAST_DATE_EMAIL_SENT, "");
        DateTime.TryParse(date, CultureInfo.InvariantCulture, out m_lastEmailSent);
    }

    public void SaveData()
    {
        Settings.Set(PlayerPrefKeys.SETTINGS_LAST_DATE_EMAIL_SENT, Clock.Now.ToString(DateFormat, CultureInfo.InvariantCulture));
        Settings.Set(PlayerPrefKeys.SETTINGS_EMAILS_SENT, m_sendings);
    }

    /// <summary>The mail counts towards the limit whether or not it arrives.</summary>
    public Task<bool> SendData(string email, string body)
    {
        m_sendings++;
        SaveData();
        return SendMail(email, body);
    }

    /// <summary>Mails an error report without asking the player, once for each cause in a run.</summary>
    public static void AutoSendDataOnError(bool loadFailure, bool wrongData, string extraInfo)
    {
        Log.Write(MailUtils.LogTag, $"{extraInfo} (load failure: {loadFailure}, wrong data: {wrongData})");
        // Reports of wrong data differ in their text but have one cause, so they count as one.
        if (!CanSend || !reported.Add(wrongData ? nameof(wrongData) : extraInfo)) return;
        SendMail("", "", loadFailure, wrongData, extraInfo);
    }

    /// <summary>Packs the saves and mails them. True when the server has taken the mail.</summary>
    public static Task<bool> SendMail(string email, string body, bool autoRecovery = false, bool wrongData = false,
        string extraInfo = "") =>
        CompressFiles() is { } archive
            ? MailUtils.SendSaveData(archive, email, body, new(), autoRecovery, wrongData, extraInfo)
            : Task.FromResult(false);

    /// <summary>Null when a file cannot be read or written.</summary>
    static SupportArchive? CompressFiles()
    {
        try
        {
            DataManager.Instance.SavePlayerPrefs();
            return new(ZIP_FILENAME);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Write(MailUtils.LogTag, $"the saves could not be packed: {error.Message}", LogLevel.Error);
            return null;
        }
    }
}
