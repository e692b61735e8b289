namespace Game.Services;

/// <summary>What the game asks of a social network. Whoever starts the game may hand one to FacebookMNG.</summary>
public interface ISocialNetwork
{
    /// <summary>The phone that the network's library runs on: they differ in how a share is confirmed.</summary>
    public enum Phone { Android, IPhonePlayer }

    /// <summary>The token opens the user's account, so it never stands in a log.</summary>
    public sealed record Session(string Token, string UserId);

    public sealed record ShareResult(string PostId = "", string Error = "", bool Cancelled = false);

    public sealed record QueryResult(string Json, string Error = "");

    /// <summary>Where the game and its maker are found in this network. A link to a page has {0} for the page's identifier.</summary>
    public sealed record Addresses(string PageId, string PageInApp, string PageOnWeb, string Game, string AppPackage);

    Phone Platform { get; }
    Addresses Links { get; }
    bool IsInitialized { get; }
    /// <summary>Null while nobody is logged in.</summary>
    Session? User { get; }
    IEnumerable<string> InstalledPackages { get; }

    void Initialize(Action done);
    void ActivateApp();
    void LogIn(IReadOnlyList<string> permissions, Action done);
    void LogOut();
    void Share(string address, string title, string description, string picture, Action<ShareResult> done);
    void Query(string query, Action<QueryResult> done);
    void Open(string address);
}
