using BackEnd;

namespace Tests.Services;

/// <summary>The persistent scene with a real account service behind it, logged in, with a new career.</summary>
sealed class AccountGame : IDisposable
{
    public AccountGame(bool newCareer = true)
    {
        Service = new(Path.Combine(Storage.Folder, "../account"));
        Line = new(Service);
        GameServices.HandOver(Line, Service.DeviceId);
        Game.Load("Global_Persistant");
        if (newCareer) StartCareer();
    }

    public TestGame Game { get; } = new();
    public AccountService Service { get; }
    /// <summary>What the game asked.</summary>
    public RecordedLine Line { get; }

    public static PlayfabManager Facade => PlayfabManager.Instance;
    public static PlayerMNG Player => PlayerMNG.Instance;

    void StartCareer()
    {
        var isReady = false;
        Facade.Login(() => Facade.InitializeEverything(() => isReady = true));
        Game.Until(() => isReady);
        ReadAgain();
    }

    /// <summary>What the game shows, after everything on its way has arrived.</summary>
    public string Shown
    {
        get
        {
            Game.Seconds(0.5f);
            return $"{Player.getCoins} coins, {Player.Gems} gems, {Player.getEnergyPieces()} energy, "
                + $"level {Player.getLevel()} with {Player.getExperience()} of {Player.getMaxExperience()}, "
                + string.Join(", ", InventoryManager.Instance.PlayerCards.Values.OrderBy(card => card.ID)
                    .Select(card => $"{card.ID} {card.CurrentLevel}/{card.CurrentCards}"));
        }
    }

    public void ReadAgain()
    {
        Player.FetchCurrencyStatus();
        Player.FetchEnergyStatus();
        Player.FetchUserReadOnlyData(null, syncRelations: true);
        Player.FetchUserInventory(null, notifyGui: true);
        Player.FetchSkills(null);
        Game.Seconds(0.2f);
    }

    /// <summary>The game has changed its own side first. The account must come to the same.</summary>
    public void NothingJumps()
    {
        var shown = Shown;
        ReadAgain();
        Assert.Equal(shown, Shown);
    }

    public void Dispose()
    {
        GameServices.HandOver(GameServices.Nobody, "");
        Service.Dispose();
        Game.Dispose();
    }
}
