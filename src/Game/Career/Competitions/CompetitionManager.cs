namespace Game.Career.Competitions;

/// <summary>Owns the running season: creates, loads, saves and advances it, and keeps the player's records.</summary>
public sealed class CompetitionManager : Component, ISingle
{
    Temporada? current;

    /// <summary>Season n is shown as this year + n.</summary>
    public int BaseYear { get; } = 2018;
    /// <summary>Set by the debug pages.</summary>
    public bool WinMatch { get; set; }
    public bool LoseMatch { get; set; }

    public Signal OnPlayerAwardWonCallback = new();

    public Temporada TemporadaActual => current ?? throw new InvalidOperationException("there is no season yet: a career must be loaded or created first");
    public Temporada? TemporadaOrNone => current;

    /// <summary>Loads the season of the selected profile. Damaged files are replaced by their copies, or by a fresh season.</summary>
    public void InitCurrentTemporada() => current = new();

    /// <summary>The season of a new career.</summary>
    public void CreateTemporada() => current = new();

    public void ResetSeason() => current = new();
    public void StartNextSeason() { }

    /// <summary>What follows each match of the player: the rest of the matchday, all other competitions, and a save.</summary>
    public IEnumerator<Wait> SimularSiguienteJornada() { yield break; }
    public void SimularSiguienteJornadaWithoutSave() { }

    /// <summary>The player moves to another club while the season is on.</summary>
    public void MidSeasonTransfer(int teamID) { }

    public IEnumerator<Wait> SaveData() { yield break; }
    public void SaveDataDirect() { }

    /// <summary>Prepares the screens that show competitions. Needs the menu.</summary>
    public void InitCurrentTemporadaGUI() { }

    public void UpdatePlayerStats(CompeticionBase competition, EquipoBase team, int goals, int passes, int assists, PlayerMatchState statusConvocado, float matchScore, ResultType resultType, int bestGoal, int bestPass) { }
    public void AddPlayerAward(PlayerAward award) => OnPlayerAwardWonCallback.Raise();
    public void AddCompetitionHistory(CompetitionHistory entry) { }

    public Liga? GetFirstDivision() => null;
    public bool IsFirstDivision(int competitionID) => false;
    public int GetDivisionCount(int nationID) => 1;
}
