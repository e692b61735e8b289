namespace Game.App;

/// <summary>Reads the football world from its tables. A row that cannot be read is reported with its line; the others count.</summary>
sealed class WorldTables(Action<string> report)
{
    /// <summary>The competitions that all national teams of a continent enter.</summary>
    public static readonly Dictionary<int, int[]> EntriesOfContinent = new()
    {
        [1] = [90],
        [2] = [10158, 120],
        [3] = [190],
        [4] = [230, 220],
        [5] = [250],
        [6] = [270, 290],
    };

    /// <summary>Adds the clubs of a table. When an id comes back, the first row counts.</summary>
    public void ReadClubs(string table, bool isChallengeTeam, OrderedDictionary<int, EquipoBase> teams) => TableRow.ReadAll(table, row =>
    {
        var club = ClubOf(row);
        club.CompeticionesID = [.. new[] { row.Whole(13), row.Whole(14) }.Where(competition => competition != 0)];
        club.IsChallengeTeam = isChallengeTeam;
        teams.TryAdd(club.ID, club);
    }, report);

    public void ReadNations(string table, OrderedDictionary<int, EquipoBase> teams) => TableRow.ReadAll(table, row =>
    {
        var nation = NationOf(row);
        nation.CompeticionesID = [.. EntriesOfContinent.GetValueOrDefault(nation.ContinenteID, [])];
        Add(teams, nation.ID, nation);
    }, report);

    public static Equipo ClubOf(TableRow row) => Filled(new Equipo { NacionID = row.Whole(12) }, row);

    public static Nacion NationOf(TableRow row) =>
        Filled(new Nacion(row.Whole(13)) { Nacionalidad = row.Text(12), IsoCode = row.Text(14), Tier = row.Whole(15) }, row);

    /// <summary>The columns that clubs and national teams share.</summary>
    static T Filled<T>(T team, TableRow row) where T : EquipoBase
    {
        team.ID = row.Whole(0);
        team.Nombre = row.Text(1);
        team.TLA = row.Text(2);
        team.Fuerza = row.Whole(3);
        team.EstadioLongitud = row.Number(4);
        team.EstadioLatitud = row.Number(5);
        team.TipoEquipacion = DataManager.GetTipoEquipacionFromId(row.Whole(6));
        team.ColorLocal1 = row.Color(7);
        team.ColorLocal2 = row.Color(8);
        team.ColorPantalon = row.Color(9);
        team.ColorVisitante1 = row.Color(10);
        team.ColorVisitante2 = row.Color(11);
        return team;
    }

    public void ReadContinents(string table, OrderedDictionary<int, Continente> continents) => TableRow.ReadAll(table, row =>
        Add(continents, row.Whole(0),
            new Continente(row.Whole(0), row.Text(1), row.Text(2), row.Text(3), row.Text(4), row.Text(5), row.Whole(6))), report);

    public void ReadCompetitions(string table, OrderedDictionary<int, CompeticionBase> competitions) => TableRow.ReadAll(table, row =>
    {
        if (new CompetitionRow(row).Make() is { } competition) Add(competitions, competition.ID, competition);
    }, report);

    /// <summary>One rule stands in two lists, so that whoever carries it out first has done it for both.</summary>
    public void ReadPromotions(string table, OrderedDictionary<int, CompeticionBase> competitions) => TableRow.ReadAll(table, row =>
    {
        var rule = new Promocion(row.Whole(0), row.Whole(1), row.Whole(2));
        if (competitions.TryGetValue(rule.OrigenID, out var origin)) origin.AddPromocionAlFinalizar(rule);
        else Debugger.Log("DATA", "Competición origen en promoción no existe");
        if (competitions.TryGetValue(rule.DestinoID, out var destination)) destination.AddPromocionParaComenzar(rule);
        else Debugger.Log("DATA", "Competición destino en promoción no existe");
    }, report);

    static void Add<T>(OrderedDictionary<int, T> all, int id, T record)
    {
        if (!all.TryAdd(id, record)) throw new FormatException($"the id {id} is taken by an earlier row");
    }
}
