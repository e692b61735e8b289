namespace Game.Career.Player;

/// <summary>Takes over what the account holds.</summary>
partial class PlayerMNG
{
    const string AccountTag = "PLAYFAB";

    /// <summary>What the account knows of the footballer's place in the world.</summary>
    public sealed record ProfileDataPlayfab(int TeamID, int NationID, int CompetitionID, int Age, int TShirtNumber, bool ConvNatSelection);

    PlayerLoad? load;
    ZVCurrentDeck deck = new();
    int changes;

    public ProfileDataPlayfab? CurrentProfileDataPlayfab { get; set; }
    public bool PlayerStatsLoaded { get; set; }

    static PlayfabManager Account => PlayfabManager.Instance;

    /// <summary>Reads the whole player. The season must be there.</summary>
    public void LoadData(int profileID)
    {
        if (load is null) CompetitionManager.Instance.TemporadaActual.OnWeekFinishedCallback += OnPlayerWeekChanged;
        load = new(this);
    }

    public bool IsAllPlayfabDataFetched() => load is { IsDone: true };
    public void SetPlayerDeck() => InventoryManager.Instance.SetPlayerDeck(deck);

    /// <summary>Something that the account holds as well was changed here: the answers that are on their way do not know of it.</summary>
    internal void NoteChange() => changes++;

    /// <summary>Asks again when a change has overtaken the answer, which would make a number jump back.</summary>
    void ReadFresh<T>(Action<Action<T>> ask, Action<T> take)
    {
        var changesBefore = changes;
        ask(answer =>
        {
            if (changes == changesBefore) take(answer);
            else ReadFresh(ask, take);
        });
    }

    internal void FetchUserData(Action onFinished, Action onFailed) => Account.GetUserData(data =>
    {
        getStatus = (StatusPlayer)data.Whole(PlayFabStatus, 0);
        FixturesNegotiationRemaining = data.Whole(PlayFabFixturesNegotiationRemaining, 0);
        NegotiationRetriesRemaining = data.Whole(PlayFabNegotiationRetriesRemaining, NegotiationRetries);
        bestCompetitionValue = data.Whole(PlayfabBestCompetitionValue, 0);
        GetForzarSustituto = data.Flag(PlayfabForceSub);
        // Nobody gets younger: the last birthday may not have reached the account.
        getAge = Math.Max(getAge, data.Whole(PlayfabAge, getAge));
        PlayerStatsLoaded = true;
        onFinished();
    }, onFailed);

    public void FetchCurrencyStatus() => FetchCurrencyStatus(null, null);

    internal void FetchCurrencyStatus(Action? onFinished, Action? onFailed) =>
        ReadFresh<ZVCurrencyStatusResult>(answered => Account.GetCurrencyStatus(answered, onFailed), balances =>
        {
            Debugger.Log(AccountTag, "Currency updated successfully.");
            (getCoins, Gems) = (balances.Coins, balances.Gems);
            CoinsUpdated();
            GemsUpdated();
            onFinished?.Invoke();
        });

    public void FetchDisplayName() => Account.GetDisplayName(name => Nombre = name == "" ? Nombre : name);

    public void FetchEnergyStatus()
    {
        if (TutorialManager.Instance.PlayingTutorial) TakeEnergy(TutorialManager.Instance.MinimumExpectedEnergy(CurEnergyPieces));
        else ReadFresh<ZVEnergyStatusResult>(answered => Account.GetEnergyStatus(answered), status =>
        {
            Debugger.Log(AccountTag, "Energy updated successfully.");
            EnergyOverTimeMNG.Instance.TimeToRecoverFullOneEnergyPiece = status.RecoveryTimeInSeconds;
            TakeEnergy(status.CurEnergyPieces);
            EnergyOverTimeMNG.Instance.EnergyDataFetched(status.SecondsRemaining, status.EnergyRecovered);
            Debugger.Log(AccountTag, $"SecondsRemaining: {status.SecondsRemaining}");
            DrinksManager.Instance.SyncInfiniteEnergyWithPlayfab((int)status.InfiniteEnergySecondsToEnd);
        });
    }

    public void LoadEnergyData() => FetchEnergyStatus();

    void TakeEnergy(int pieces)
    {
        if (pieces != CurEnergyPieces) SetEnergyFromPlayfabData(pieces);
    }

    public void FetchSkills(Action? onFinished, Action? onFailed = null) => Account.GetSkills(skills =>
    {
        SkillsMNG.Instance.LoadData(skills, updateTrainings: true);
        onFinished?.Invoke();
    }, onFailed);

    public void FetchDailyCards(Action? onFinished, Action? onFailed = null) => Account.GetDailyCards(cards =>
    {
        ShopMNG.Instance.LoadBuyableCards(cards);
        onFinished?.Invoke();
    }, onFailed);

    public void FetchUserInventory(Action? onFinished, bool notifyGui, Action? onFailed = null) =>
        ReadFresh<ZVInventoryResult>(answered => Account.GetUserInventory(answered, onFailed), inventory =>
        {
            var items = inventory.InventoryResult;
            InventoryManager.Instance.SetPlayerInventory(items.FindAll(item => item.IsCard()), notifyGui);
            ShopMNG.Instance.SetEnergyItems(items.FindAll(item => item.IsEnergy()));
            LujoMNG.Instance.SetLuxuryInventory(items.FindAll(item => item.IsLuxury()));
            ShopMNG.Instance.Looks.SetInventory(items.FindAll(item => item.IsLook()));
            onFinished?.Invoke();
        });

    public void FetchBoxes(Action? onFinished, Action? onFailed = null) => Account.GetBoxSlots(slots =>
    {
        BoxSlotsMNG.Instance.LoadData(slots);
        Account.GetRewardsBoxesStatus(rewards =>
        {
            RewardsMNG.Instance.LoadData(rewards);
            onFinished?.Invoke();
        }, onFailed);
    }, onFailed);

    public void FetchELO() => Account.GetReadOnlyUserData(data =>
    {
        Elo = data.Whole(PlayfabELO, DEFAULT_ELO);
        Debugger.Log(AccountTag, "ELO fetched successfully.");
    }, () => Debugger.LogError(AccountTag, "Error fetching ELO."), PlayfabELO);

    public void FetchUserReadOnlyData(Action? onFinished, bool syncRelations, Action? onFailed = null) =>
        ReadFresh<Dictionary<string, string>>(answered => Account.GetReadOnlyUserData(answered, () => onFailed?.Invoke()), data =>
        {
            TakeOwnValues(data);
            var contract = data.Record<Dictionary<string, int>>(PlayfabContract);
            ProgressionMNG.Instance.LoadContractData(contract.GetValueOrDefault("BaseSalary"), contract.GetValueOrDefault("CurrentSalary"),
                contract.GetValueOrDefault("CurrentGoalBonus"), contract.GetValueOrDefault("CurrentAssistsBonus"));
            if (syncRelations) RelacionesMNG.Instance.LoadData(data);
            LujoMNG.Instance.LoadData(getprofileID);
            ShopMNG.Instance.LoadBuyableBoxes();
            PatrocinadoresMNG.Instance.LoadData(data);
            ExperienceDataUpdated();
            EnergyDataUpdated();
            FetchEnergyStatus();
            onFinished?.Invoke();
        });

    void TakeOwnValues(Dictionary<string, string> data)
    {
        CurrentProfileDataPlayfab = new(data.Whole(PlayfabTeamID, -1), data.Whole(PlayfabNationID, -1),
            data.Whole(PlayfabCompetitionID, -1), data.Whole(PlayfabAge, FirstAge), data.Whole(PlayfabTShirtNumber, -1),
            data.Flag(PlayfabNationalSelectionConv));
        CurEnergyPieces = data.Whole(PlayFabCurrentEnergyPieces, CurEnergyPieces);
        if (TutorialManager.Instance is { PlayingTutorial: true } tutorial)
            CurEnergyPieces = tutorial.MinimumExpectedEnergy(CurEnergyPieces);
        deck = data.Record<ZVCurrentDeck>(PlayfabDeck);
        (Level, CurExp) = (data.Whole(PlayfabLevel, Level), data.Whole(PlayfabCurrentExp, CurExp));
        MaxExp = data.Whole(PlayfabMaxExp, ExperienceOf(Level));
        Elo = data.Whole(PlayfabELO, DEFAULT_ELO);
        hadFreeEnergy = data.ContainsKey(PlayfabFreeEnergyGranted);
        if (data.TryGetValue(PlayfabAppearance, out var look)) TakeLook(look);
        else SetPlayerAgentStyle(StylePreset, updatePlayfab: true);
    }
}
