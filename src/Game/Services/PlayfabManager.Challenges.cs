namespace Game.Services;

/// <summary>The account keeps the inscription in a challenge, takes its entry and pays its prize.</summary>
partial class PlayfabManager
{
    /// <param name="Now">The account's own time, which the dates of the events keep to.</param>
    public sealed record ChallengeTexts(string Events, string Inscription, string History, DateTime Now);

    public void GetChallenges(Action<ChallengeTexts> onResult, Action onFailed) => Account.Call("GetChallenges", null, onResult, onFailed);

    public void EnterChallenge(string id, bool isFree, bool withGems, string inscription, string history, Action onSuccess,
        Action onFailed) =>
        Account.Confirm("EnterChallenge",
            new { Id = id, IsFree = isFree, WithGems = withGems, Inscription = inscription, History = history }, onSuccess, onFailed);

    public void SaveChallengeProgress(string id, string inscription, Action onBooked) =>
        Account.Book("SaveChallengeProgress", new { Id = id, Inscription = inscription }, onBooked);

    public void FinishChallenge(string id, string history, string[] gifts, Action onSuccess, Action onFailed) =>
        Account.Confirm("FinishChallenge", new { Id = id, History = history, Gifts = gifts }, onSuccess, onFailed);
}
