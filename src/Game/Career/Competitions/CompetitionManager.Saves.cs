using Game.App.Saves;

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
        if (written.IsFaulted) yield break;
        Debugger.Log("DATA", "ACTUALIZANDO BACKUPS DE COMPETICIONES");
        var copied = CareerFiles.UpdateBackUps();
        yield return copied;
        if (copied.IsFaulted) yield break;
        Debugger.Log("DATA", "BACKUPS DE COMPETICIONES ACTUALIZADAS");
        Debugger.Log("COMPETITIONS", "SE HA COMPLETADO EL GUARDADO DE COMPETICIONES");
    }

    public void SaveDataDirect()
    {
        World.IsEquiposDirty = true;
        Run(SaveData());
    }

    /// <summary>Loads the season of the selected career.
    /// When its files are damaged their copies step in, and at last a fresh season.</summary>
    public void InitCurrentTemporada()
    {
        Debugger.Log("COMPETITIONS", "Se han encontrado datos de temporada guardados. Cargando saves json...");
        var hasRecords = World.TryLoadRecords();
        if (TryLoadSeason() && hasRecords) return;

        var damaged = CareerFiles.KeepDamaged();
        if (DataManager.ExistingBackUps() || !hasRecords) RestoreTemporadaFromBackUp(damaged);
        else BeginAnew(damaged);
    }

    void BeginAnew(string? damaged)
    {
        ResetSeason();
        if (damaged is not null) ZVPopUpMNG.InstanceOrNone?.ShowLoss("K_SeasonLost", damaged);
    }

    void RestoreTemporadaFromBackUp(string? damaged)
    {
        Debugger.Log("COMPETITIONS", "Se produjo un error en la carga de datos, restaurando copias de seguridad");
        Debugger.Log("DATA", "RESTAURANDO BACKUPS DE COMPETICIONES");
        World.RestoreBackUps();
        Debugger.Log("DATA", "BACKUPS DE COMPETICIONES RESTAURADAS");

        // A list of awards that is lost for good must not cost the season, now or at every later start.
        if (!World.TryLoadRecords()) World.SaveRecords();
        if (TryLoadSeason())
        {
            SendProfileData.AutoSendDataOnError(loadFailure: true, wrongData: false, "RESTAURADAS COPIAS DE SEGURIDAD");
            return;
        }
        BeginAnew(damaged);
        SendProfileData.AutoSendDataOnError(loadFailure: true, wrongData: false, "HA FALLADO LA COPIA DE SEGURIDAD");
    }

    /// <summary>Takes the season over only when its three files can be read and belong together.</summary>
    bool TryLoadSeason()
    {
        var season = World.LoadTemporadaJson();
        var teams = World.LoadEquiposJson();
        var competitions = World.LoadCompeticionesJson();
        if (season is null || teams is null || competitions is null) return false;

        season.EquiposTemporada = teams;
        season.CompeticionesTemporada = competitions;
        if (new SeasonFaults(season).First is { } fault)
        {
            Debugger.LogError("COMPETITIONS", $"Los datos guardados en {SaveFile.ProfileFolder} no encajan: {fault}");
            return false;
        }
        season.ShareRules();
        season.BecomeTheWorld();
        World.IsEquiposDirty = false;
        TemporadaOrNone = season;
        return true;
    }
}
