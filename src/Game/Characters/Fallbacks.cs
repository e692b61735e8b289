namespace Game.Characters;

/// <summary>An unknown team, style or colour never stops a match: a default stands in, and the log hears of each one once.</summary>
static class Fallbacks
{
    const string UnknownTeam = "COLOR RANDOM PORQUE EL EQUIPO NO ESTÁ EN EL DICCIONARIO DE EQUIPOS";

    static readonly HashSet<string> told = [];

    public static void Tell(string what)
    {
        if (told.Add(what)) Log.Write("KITS", what, LogLevel.Error);
    }

    /// <summary>The team of an id, or a club in loud checks that belongs to no world.</summary>
    public static EquipoBase TeamOrPlaceholder(int id)
    {
        if (DataManager.Instance.FindTeam(id) is { } team) return team;
        Tell($"{UnknownTeam}: {id}");
        return new Equipo
        {
            ID = id,
            Nombre = "XXXXXX",
            TLA = "XXX",
            Fuerza = 99,
            TipoEquipacion = SCTypes.TipoEquipacion.Cuadros,
            NacionID = 100,
            ColorLocal1 = new(1, 0, 0),
            ColorLocal2 = new(0, 1, 0),
            ColorPantalon = new(0, 0, 1),
            ColorVisitante1 = new(0, 0, 1),
            ColorVisitante2 = new(0, 1, 0),
        };
    }

    [OnRestart]
    static void Forget() => told.Clear();
}
