using Game.App.Saves;

namespace Game.Qa;

/// <summary>Moves the career on: season, tutorial and level.</summary>
public sealed class QA_Progression : SROptionsBase
{
    const string OfSeason = "Temporada", OfTutorial = "Tutorial", OfLevel = "Nivel", Source = "QA";

    static CompetitionManager Competitions => CompetitionManager.Instance;
    static Temporada Season => Competitions.TemporadaActual;
    static PlayerMNG Player => PlayerMNG.Instance;

    [Category(OfSeason), DisplayName("Semana"), Sort(-2)]
    public int WeekToGo { get; set => Store(ref field, value); } = Competitions.TemporadaOrNone?.SemanaActualJugador ?? 0;

    [Category(OfTutorial), DisplayName("Saltar partido de tutorial")] public bool SkipTutorialMatch { get; set => Store(ref field, value); }

    [Category(OfTutorial), DisplayName("Saltar menú de tutorial")]
    public bool SkipTutorialMenu { get; set => Store(ref field, value); } = true;

    [Category(OfSeason), DisplayName("Ir a semana"), Sort(-1)]
    public void GoToWeek() => WinUntil(WeekToGo, recordsMatches: false);

    [Category(OfSeason), DisplayName("Simular temporada")]
    public void FinishSeason() => WinUntil(int.MaxValue, recordsMatches: true);

    [Category(OfSeason), DisplayName("Convocar selección")]
    public void ForceNationalMatchs()
    {
        ProgressionMNG.Instance.ForceNationalTeam = true;
        FinishSeason();
    }

    [Category(OfSeason), DisplayName("Forzar fichaje")]
    public void ForceTransfers() { }

    /// <summary>It stops at the calendar's last week at the latest, and when a matchday changes nothing.</summary>
    static void WinUntil(int week, bool recordsMatches)
    {
        week = Math.Min(week, Season.CalendarioJugador.Keys.LastOrDefault());
        Competitions.WinMatch = true;
        while (Season.SemanaActualJugador < week && !Season.TemporadaJugadorFinalizada)
        {
            var before = (Season.SemanaActualJugador, Season.GetSiguienteEncuentroJugador());
            if (recordsMatches)
            {
                ZVGameManager.Instance.ConfigureNextMatch();
                MatchINFO.QA_SkipMatch(true);
            }
            Competitions.SimularSiguienteJornadaWithoutSave();
            if (Season.TemporadaJugadorFinalizada || before == (Season.SemanaActualJugador, Season.GetSiguienteEncuentroJugador())) break;
        }
        Competitions.WinMatch = false;
        Competitions.SaveDataDirect();
        if (Season.TemporadaJugadorFinalizada) return;
        Competitions.InitCurrentTemporadaGUI();
        // The next match must not begin with the figures of the last one that was won here.
        ZVGameManager.Instance.ConfigureNextMatch();
    }

    [Category(OfTutorial), DisplayName("Saltar tutorial")]
    public void SkipTutorial()
    {
        var tutorial = TutorialManager.Instance;
        if (SkipTutorialMatch) tutorial.SkipTutorialMatch = true;
        if (!SkipTutorialMenu) return;
        var isLeading = tutorial.IsLeading;
        tutorial.SkipTutorialMenu = true;
        tutorial.SetTutorialProgress(TutorialSteps.End, 0, save: true);
        Settings.Set(PlayerPrefKeys.BOX_AND_BOOTS_TUTORIAL, 1);
        Settings.Save();
        // A fresh menu is free of the guide's veil and locks.
        if (isLeading && ZVGameManager.IsMenu()) ZVReloadManager.Instance.Reload();
    }

    [Category(OfLevel), DisplayName("Nivel+1")]
    public void LevelUp() => Player.UpdateExperience(Player.getMaxExperience(), Source, test: false);

    /// <summary>Only takes the experience away: a level is never lost.</summary>
    [Category(OfLevel), DisplayName("Nivel-1")]
    public void LevelDown() => Player.UpdateExperience(-Player.getMaxExperience(), Source, test: true);

    [Category("Account service"), DisplayName("Borrar perfil")]
    public void DeletePlayfab()
    {
        PlayfabManager.Instance.InitializeEverything();
        SaveQueue.Finish();
        Storage.DeleteAll();
    }
}
