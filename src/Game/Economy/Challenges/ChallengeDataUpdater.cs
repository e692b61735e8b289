namespace Game.Economy;

/// <summary>Sends the inscription and the history to the account, and reads them back with the events, each in one call.</summary>
public sealed class ChallengeDataUpdater
{
    const string NoInscription = "{}";

    /// <summary>The list that came last.</summary>
    public string Events { get; private set; } = "";
    /// <summary>By how much the account's time is ahead: it never runs back, as the device's date may.</summary>
    public TimeSpan Ahead { get; private set; }

    static UserProfileData Profile => PlayerMNG.Instance.UserProfileData;

    /// <param name="callback">Told whether the account has answered. If not, the texts stay as they were.</param>
    public void UpdateInfoFromServer(Action<bool> callback)
    {
        if (CareerAccount.OrNone is not { } account) callback(false);
        else
            account.GetChallenges(texts =>
            {
                (Events, Profile.ChallengeEvent, Profile.ChallengeHistorical, var now) = texts;
                Ahead = now - Clock.Service;
                callback(true);
            }, () => callback(false));
    }

    public static void SaveInscriptionInChallenger(string id, bool isFree, bool withGems, string inscription, string history,
        Action<bool> callback) =>
        PlayfabManager.Instance.EnterChallenge(id, isFree, withGems, inscription, history, Keep(inscription, history, callback),
            () => callback(false));

    public static void UpdateProgressInChallenge(string id, string inscription, Action onBooked)
    {
        Profile.ChallengeEvent = inscription;
        CareerAccount.OrNone?.SaveChallengeProgress(id, inscription, onBooked);
    }

    public static void EndInscription(string id, string history, string[] gifts, Action<bool> callback) =>
        PlayfabManager.Instance.FinishChallenge(id, history, gifts, Keep(NoInscription, history, callback), () => callback(false));

    static Action Keep(string inscription, string history, Action<bool> callback) => () =>
    {
        (Profile.ChallengeEvent, Profile.ChallengeHistorical) = (inscription, history);
        callback(true);
    };
}
