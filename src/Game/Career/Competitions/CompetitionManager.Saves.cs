namespace Game.Career.Competitions;

/// <summary>How a season is kept, and brought back when its files are damaged.</summary>
public sealed partial class CompetitionManager
{
    /// <summary>Writes the season beside the running game, and then its copies.</summary>
    public IEnumerator<Wait> SaveData()
    {
        var season = TemporadaActual;
        World.SaveCompeticionesJson(season.CompeticionesTemporada);
        World.SaveTemporadaJson(season);
        if (World.IsEquiposDirty) World.SaveEquiposJson(season.EquiposTemporada);
        World.IsEquiposDirty = false;

        var written = World.WriteSaves();
        yield return written;
        if (HasFailed(written)) yield break;
        yield return Run(UpdateBackUps());
        Debugger.Log("COMPETITIONS", "SE HA COMPLETADO EL GUARDADO DE COMPETICIONES");
    }

    public void SaveDataDirect()
    {
        World.IsEquiposDirty = true;
        Run(SaveData());
    }

    IEnumerator<Wait> UpdateBackUps()
    {
        Debugger.Log("DATA", "ACTUALIZANDO BACKUPS DE COMPETICIONES");
        var copied = DataManager.RefreshCopies();
        yield return copied;
        if (!HasFailed(copied)) Debugger.Log("DATA", "BACKUPS DE COMPETICIONES ACTUALIZADAS");
    }

    static bool HasFailed(Task save)
    {
        if (save.Exception?.InnerException is not { } error) return false;
        Debugger.LogError("COMPETITIONS", $"No se ha podido guardar la temporada: {error.Message}");
        KamunoCrashlytics.Log(error, "the season could not be saved");
        return true;
    }

    /// <summary>Loads the season of the selected career. When its files are damaged their copies step in, and at last a fresh season.</summary>
    public void InitCurrentTemporada()
    {
        Debugger.Log("COMPETITIONS", "Se han encontrado datos de temporada guardados. Cargando saves json...");
        if (TryLoad()) return;
        DataManager.KeepDamaged();
        if (DataManager.ExistingBackUps()) RestoreTemporadaFromBackUp();
        else ResetSeason();
    }

    void RestoreTemporadaFromBackUp()
    {
        Debugger.Log("COMPETITIONS", "Se produjo un error en la carga de datos, restaurando copias de seguridad");
        Debugger.Log("DATA", "RESTAURANDO BACKUPS DE COMPETICIONES");
        DataManager.RestoreCopies();
        Debugger.Log("DATA", "BACKUPS DE COMPETICIONES RESTAURADAS");
        if (TryLoad())
        {
            SendProfileData.AutoSendDataOnError(true, false, "RESTAURADAS COPIAS DE SEGURIDAD");
            return;
        }
        ResetSeason();
        SendProfileData.AutoSendDataOnError(true, false, "HA FALLADO LA COPIA DE SEGURIDAD");
    }

    /// <summary>Takes the season over only when all of its files can be read and belong together.</summary>
    bool TryLoad()
    {
        try
        {
            var (season, teams, competitions) = (World.LoadTemporadaJson(), World.LoadEquiposJson(), World.LoadCompeticionesJson());
            World.LoadSeasonHistoryJson();
            World.LoadPlayerCareerStats();
            World.LoadPlayerAwards();
            if (season is null || teams is null || competitions is null) return false;
            (season.EquiposTemporada, season.CompeticionesTemporada) = (teams, competitions);
            if (new SeasonFaults(season).First is { } fault)
            {
                Debugger.LogError("COMPETITIONS", $"Los datos guardados no encajan: {fault}");
                return false;
            }
            season.ShareRules();
            (World.Equipos, World.Competiciones, World.IsEquiposDirty) = (teams, competitions, false);
            TemporadaOrNone = season;
            return true;
        }
        catch (Exception error) when (DataManager.IsDamage(error))
        {
            Debugger.LogError("COMPETITIONS", $"Los datos guardados no se pueden leer: {error.Message}");
            return false;
        }
    }
}
