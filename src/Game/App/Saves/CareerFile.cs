namespace Game.App.Saves;

/// <summary>One of the files that make up a career, and what the log says of it.</summary>
sealed record CareerFile(string Name, string Title, string Saved)
{
    const string BACKUP_SUFFIX = "_bkp";

    public static readonly CareerFile
        Teams = new("Equipos.txt", "equipos", "Equipos guardados correctamente."),
        Competitions = new("Competiciones.txt", "competiciones", "Competiciones guardadas correctamente."),
        Season = new("Temporada.txt", "temporada", "Temporada guardada correctamente."),
        Figures = new("PlayerCareerStats.txt", "player career stats", "Player career stats guardado correctamente"),
        History = new("SeasonsHistory.txt", "season history", "Season history guardado correctamente"),
        Awards = new("PlayerAwards.txt", "player awards", "Player awards guardado correctamente");

    public static readonly CareerFile[] OfSeason = [Teams, Competitions, Season];
    public static readonly CareerFile[] All = [.. OfSeason, Figures, History, Awards];

    /// <summary>The file from the last save that could be read back.</summary>
    public string Copy => Name + BACKUP_SUFFIX;

    /// <summary>An error in the form "file:line: what". A save file has only one line.</summary>
    public string Describe(Exception error) => $"{CareerFiles.PathOf(Name)}:1: {error.Message}";
}
