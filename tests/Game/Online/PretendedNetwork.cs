using static Game.Services.ISocialNetwork;

namespace Tests.Online;

/// <summary>A social network that answers at once, and as the test has told it to.</summary>
sealed class PretendedNetwork : ISocialNetwork, IDisposable
{
    public Phone Platform { get; init; }
    public Addresses Links => new("42", "app://page/{0}", "https://example.org/{0}", "https://example.org/game", "org.example.app");
    public bool IsInitialized => true;
    public Session? User { get; private set; }
    public IEnumerable<string> InstalledPackages { get; set; } = [];
    public ShareResult Shared { get; init; } = new();
    public List<string> Asked { get; } = [];

    /// <summary>The game has this network until it is disposed of.</summary>
    public static PretendedNetwork Connect()
    {
        var network = new PretendedNetwork();
        FacebookMNG.Network = network;
        return network;
    }

    public void Dispose() => FacebookMNG.Network = null;

    public void Initialize(Action done) => done();
    public void ActivateApp() { }
    public void LogOut() => User = null;
    public void Share(string address, string title, string description, string picture, Action<ShareResult> done) => done(Shared);
    public void Query(string query, Action<QueryResult> done) => Asked.Add(query);
    public void Open(string address) => Asked.Add(address);

    public void LogIn(IReadOnlyList<string> permissions, Action done)
    {
        User = new("secret", "7");
        done();
    }
}
