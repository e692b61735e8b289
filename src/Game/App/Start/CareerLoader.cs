using Game.App.Saves;

namespace Game.App;

/// <summary>The steps in which a career is made, or brought back from its files and its account.</summary>
static class CareerLoader
{
    /// <summary>There is one career on a device.</summary>
    const int Slot = 0;

    static PlayfabManager Account => PlayfabManager.Instance;
    static PlayerMNG Player => PlayerMNG.Instance;
    static CompetitionManager Competitions => CompetitionManager.Instance;

    /// <summary>A new career must not inherit the history, luxury or tutorial of one that was given up.</summary>
    public static void PutOldFilesAside()
    {
        PlayerPrefKeys.DeleteProfilePlayerPrefs(Slot);
        GameLaunch.InstanceOrNone?.Files.Forget();
        var folder = SaveFile.FolderOf(Slot);
        if (!Directory.Exists(folder)) return;
        var names = Enumerable.InfiniteSequence(1, 1).Select(number => $"{folder}-old{number}");
        Storage.Insist(() => Directory.Move(folder, names.First(name => !Path.Exists(name))));
    }

    public static void Select(string name, int nation, int team, bool isCalledUp, int shirtNumber, int age)
    {
        Player.InitializeVars(Slot, name, team, nation, isCalledUp, shirtNumber, age);
        ZVGameManager.Instance.SelectedProfile = Slot;
        Settings.Set(PlayerPrefKeys.PROFILE_INDEX, Slot);
        Settings.Save();
    }

    /// <summary>From here on the next start goes into this career.</summary>
    public static void AddToProfiles() => ProfileManager.Instance.CreateProfileData(
        Slot, Player.Nombre, Player.NacionID, Player.EquipoID, Player.ConvocadoSeleccion, Player.TShirtNumber,
        ProfileManager.NoAccountID, "", updatePlayfab: true, Player.getAge);

    public static IEnumerator<Wait> Create(string name, int nation, int team, AgentStyleAndColor? look)
    {
        Select(name, nation, team, isCalledUp: false, PlayerMNG.FirstShirtNumber, PlayerMNG.FirstAge);
        Competitions.CreateTemporada();
        var isSetUp = false;
        ZVGameManager.Instance.PlayfabLogin(() => Account.InitializeEverything(() => isSetUp = true));
        yield return Wait.Until(() => isSetUp);

        // The career is listed only now, so that a game which is closed earlier finds no career with half an account.
        Player.SetPlayerAgentStyle(look ?? Player.StylePreset, updatePlayfab: true);
        Player.UpdateName(name);
        TutorialManager.Instance.KeepForNewCareer();
        AddToProfiles();
        Settings.Set(ZVGameManager.PPrefResetProfile, 0);
        if (!Settings.Has(PlayerPrefKeys.FIRST_PROFILE)) Settings.Set(PlayerPrefKeys.FIRST_PROFILE, $"{Slot}");
        Settings.Save();
    }

    public static void ReadFiles(Profile profile)
    {
        Player.InitializeVars(
            profile.ID, profile.Name, profile.TeamID, profile.NationID, profile.ConvocadoSeleccion, profile.TShirtNumber, profile.Age);
        SequenceDB.Instance.LoadPlayedSequences();
        Competitions.InitCurrentTemporada();
        // He has signed abroad, and the game was closed before the new season was saved: the old one does not know his club.
        if (!DataManager.Instance.Equipos.ContainsKey(profile.TeamID)) DataManager.Instance.LoadAllCSVData();
        DifficultyMNG.Instance.LoadFrustation();
    }

    /// <summary>A career whose account was lost goes on with its season, and with the means of a beginner.</summary>
    public static IEnumerator<Wait> FillEmptyAccount()
    {
        var isFilled = false;
        Check();
        yield return Wait.Until(() => isFilled);

        void Check() => Account.CheckIfNewProfile(() => Account.InitializeEverything(() =>
        {
            ProfileManager.Instance.UpdateSelectedProfile();
            Account.FinishTutorial();
            isFilled = true;
        }), () => isFilled = true, () => Account.OfferRetry(Check));
    }

    /// <summary>Offers to load the shop's catalogue again. After a lost connection the next login does that by itself.</summary>
    public static void InsistOnCatalogue()
    {
        if (!ShopMNG.Instance.IsCatalogueLoaded && Account.LoggedIn) Account.OfferRetry(ShopMNG.Instance.LoadProductsData);
    }

    /// <summary>Title data and catalogue come first: wages, prices and times are counted with them.</summary>
    public static IEnumerator<Wait> ReadAccount()
    {
        yield return Wait.Until(() => ZVValues.IsLoaded && ShopMNG.Instance.IsCatalogueLoaded);
        Player.LoadData(Slot);
        yield return Wait.Until(Player.IsAllPlayfabDataFetched);
        Player.SetPlayerDeck();
        var season = Competitions.TemporadaActual;
        if (season.TemporadaJugadorFinalizada && (season.HasMovedInWindow || season.IsOfAnotherClub)) SeasonChange.Begin();
        if (season.IsOfAnotherClub) Competitions.MidSeasonTransfer(Player.EquipoID);
        ZVGameManager.Instance.ConfigureNextMatch();
        Competitions.InitCurrentTemporadaGUI();
    }
}
