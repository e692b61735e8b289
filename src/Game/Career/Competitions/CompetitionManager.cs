namespace Game.Career.Competitions;

/// <summary>Owns the running season: creates, loads, saves and advances it, and keeps the player's records.</summary>
public sealed partial class CompetitionManager : Component, ISingle
{
    /// <summary>Season n is shown as this year + n.</summary>
    public int BaseYear { get; } = 2018;
    /// <summary>Set by the debug pages.</summary>
    public bool WinMatch { get; set; }
    public bool LoseMatch { get; set; }

    public Temporada TemporadaActual =>
        TemporadaOrNone ?? throw new InvalidOperationException("there is no season yet: a career must be loaded or created first");

    /// <summary>Another season object is the running one: that of a new, reset or loaded career.</summary>
    public Signal OnSeasonReplaced = new();

    public Temporada? TemporadaOrNone
    {
        get;
        private set
        {
            field = value;
            OnSeasonReplaced.Raise();
        }
    }

    protected override void Started()
    {
        if (TemporadaOrNone is null) World.LoadAllCSVData();
    }

    /// <summary>The season of a new career.</summary>
    public void CreateTemporada()
    {
        BuildFirstSeason();
        SaveDataDirect();
    }

    /// <summary>Starts again with season 1. What the player has done before stays in his history.</summary>
    public void ResetSeason()
    {
        BuildFirstSeason();
        World.CurrentSeasonStats = new();
        World.SavePlayerCareerStats();
        SaveDataDirect();
    }

    void BuildFirstSeason()
    {
        // An earlier season has played in the loaded world and changed it, so the world is read anew.
        if (TemporadaOrNone is not null) World.LoadAllCSVData();
        TemporadaOrNone = null;
        TemporadaOrNone = new();
    }

    public void StartNextSeason()
    {
        Debugger.Log("COMPETITIONS", "Iniciando Temporada...");
        ProgressionMNG.Instance.ChangedTeamThisSeason = false;
        TemporadaActual.PrepararSiguienteTemporada();
        ProfileManager.Instance.UpdateSelectedProfile();
        Run(SaveData());
        Settings.Set(PlayerPrefKeys.NEW_SEASON_START, 1);
    }

    /// <summary>What follows each match of the player: the rest of the matchday, all other competitions, and a save.</summary>
    public IEnumerator<Wait> SimularSiguienteJornada()
    {
        SimularSiguienteJornadaWithoutSave();
        yield return Run(SaveData());
    }

    public void SimularSiguienteJornadaWithoutSave()
    {
        TemporadaActual.SimularSiguienteJornada();
        TemporadaActual.UpdateCalendarSimulation();
    }

    /// <summary>He stays, for the rest of this season.</summary>
    public void CloseTransferWindow()
    {
        TemporadaActual.ClubBeforeWindow = 0;
        World.SaveTemporadaJson(TemporadaActual);
    }

    /// <summary>The player moves to another club while the season is on.</summary>
    public void MidSeasonTransfer(int teamID)
    {
        // Choosing the offers has read the world anew, so the season's own teams are put back.
        TemporadaActual.BecomeTheWorld();
        PlayerMNG.Instance.UpdateEquipo(teamID);
        new PlayersOutcome(TemporadaActual).NoteCupsLeftWith(TemporadaActual.ClubBeforeWindow);
        TemporadaActual.ClubBeforeWindow = 0;
        TemporadaActual.MidSeasonTransfer();
        TemporadaActual.UpdateCalendarSimulation();
        Run(SaveData());
    }

    /// <summary>Prepares the screens that show competitions. Without the menu there are none.</summary>
    public void InitCurrentTemporadaGUI()
    {
        if (Menu_Production_LS.InstanceOrNone is not { } menu) return;
        menu.ScreenOf<CompetitionsGUI>().Init();
        menu.PreMatchClasificationGUI.Init();
    }

    /// <summary>The top league of the player's country.</summary>
    public Liga? GetFirstDivision() => Leagues.FirstOrDefault(league => league.Division == 1);
    public bool IsFirstDivision(int competitionID) => GetFirstDivision()?.ID == competitionID;
    public int GetDivisionCount(int nationID) =>
        Leagues.Where(league => league.NacionID == nationID).Select(league => league.Division).DefaultIfEmpty(1).Max();

    IEnumerable<Liga> Leagues => TemporadaOrNone?.CompeticionesTemporada.Values.OfType<Liga>() ?? [];

    static DataManager World => DataManager.Instance;
}
