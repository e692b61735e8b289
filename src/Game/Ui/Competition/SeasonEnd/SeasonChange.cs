namespace Game.Ui.Competition;

/// <summary>The way from the closing screens of a season into the next one.</summary>
public static class SeasonChange
{
    /// <summary>Seconds for the loading overlay to come up, before the work on the new season freezes the picture.</summary>
    public const float SecondsToCover = 1;

    /// <summary>Puts the loading overlay up and ends the closing of the season.</summary>
    public static void Cover()
    {
        LoadingScreenHelper.Instance.ShowLoading();
        ProgressionMNG.Instance.NewTeam = false;
    }

    /// <summary>
    /// Starts and saves the next season, at the club that the player has now. Only a finished season is left, here as at the game's start,
    /// so neither a second call nor a kill at any moment can skip one.
    /// </summary>
    public static void Begin()
    {
        var seasons = CompetitionManager.Instance;
        if (seasons.TemporadaActual.TemporadaJugadorFinalizada) seasons.StartNextSeason();
    }

    /// <summary>
    /// After <see cref="Cover"/>, for a player who stays at his club: starts the new season, and shows Home and its messages.
    /// </summary>
    public static void GoOnAtSameClub()
    {
        Begin();
        Menu_Production_LS.Instance.ShowMainNavPanel();
        CompetitionManager.Instance.InitCurrentTemporadaGUI();
        LoadingScreenHelper.Instance.SetLoadFinished();
        ProgressionMNG.Instance.TellTeamOfStaying();
    }
}
