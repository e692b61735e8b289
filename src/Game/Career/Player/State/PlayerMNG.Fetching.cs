namespace Game.Career.Player;

/// <summary>Where the player's values come from. <see cref="PlayerReader"/> and <see cref="PlayerRestore"/> do the work.</summary>
partial class PlayerMNG
{
    /// <summary>What the account knows of the footballer's place in the world.</summary>
    public sealed record ProfileDataPlayfab(int TeamID, int NationID, int CompetitionID, int Age, int TShirtNumber, bool ConvNatSelection);

    PlayerLoad? load;

    public ProfileDataPlayfab? CurrentProfileDataPlayfab { get; set; }
    public bool PlayerStatsLoaded { get; set; }

    PlayerReader Reader => field ??= new(this);

    /// <summary>Reads the whole player. The season must be there.</summary>
    public void LoadData(int profileID)
    {
        if (load is null) CompetitionManager.Instance.TemporadaActual.OnWeekFinishedCallback += OnPlayerWeekChanged;
        load = new(Reader);
    }

    public bool IsAllPlayfabDataFetched() => load is { IsDone: true };
    public void SetPlayerDeck() => InventoryManager.Instance.SetPlayerDeck(Reader.Deck);

    /// <summary>Something that the account holds as well was changed here, so the answers that are on their way are out of date.</summary>
    internal void NoteChange() => Reader.NoteChange();

    /// <summary>Again and again until it comes: without it a prize would stay unseen.</summary>
    public void FetchCurrencyStatus() => Reader.Currencies(null, PlayfabManager.Instance.Refresh.DemandSoon);
    internal void FetchCurrencyStatus(Action? onFinished, Action? onFailed) => Reader.Currencies(onFinished, onFailed);
    public void FetchDisplayName() => Reader.DisplayName();
    public void FetchEnergyStatus() => Reader.Energy();
    public void LoadEnergyData() => Reader.Energy();
    public void FetchELO() => Reader.Elo();
    public void FetchSkills(Action? onFinished, Action? onFailed = null) => PlayerReader.Skills(onFinished, onFailed);
    public void FetchDailyCards(Action? onFinished, Action? onFailed = null) => PlayerReader.DailyCards(onFinished, onFailed);
    public void FetchBoxes(Action? onFinished, Action? onFailed = null) => PlayerReader.Boxes(onFinished, onFailed);

    public void FetchUserInventory(Action? onFinished, bool notifyGui, Action? onFailed = null) =>
        Reader.Inventory(onFinished, notifyGui, onFailed);

    public void FetchUserReadOnlyData(Action? onFinished, bool syncRelations, Action? onFailed = null) =>
        Reader.ReadOnlyData(onFinished, syncRelations, onFailed);

    public void InitPlayerData() => PlayerRestore.AsBeginner(this);
    public void RestoreCloudSave() => PlayerRestore.FromPublicProfile(this);
    public void ResetData() => PlayerRestore.DeleteOldFile();

    public static StatusPlayer ParseStatusPlayer(string? status) =>
        status == nameof(StatusPlayer.InitialBonus) ? StatusPlayer.InitialBonus : StatusPlayer.Normal;

    /// <summary>Takes over what an old save file holds.</summary>
    public void Init(int level, int experience, int maxExperience, int coins, int gems, int strength, StatusPlayer status,
        int fixturesToNegotiation, int negotiationRetries, int bestCompetition)
    {
        (Level, CurExp, MaxExp, getCoins, Gems, getStrength, getStatus) = (level, experience, maxExperience, coins, gems, strength, status);
        (FixturesNegotiationRemaining, NegotiationRetriesRemaining) = (fixturesToNegotiation, negotiationRetries);
        m_BestCompetitionValue = bestCompetition;
        PlayerDataUpdated();
    }
}
