using System.Diagnostics;
using Forge.World;

namespace Forge.Commands;

/// <summary>The football world lives by itself: whoever changes its tables or rules sees here whether it still does.</summary>
sealed class Seasons : Command
{
    /// <summary>The country that new players are offered first.</summary>
    const string FirstCountry = "ESP";

    public override string Name => "seasons";
    public override string Options => "COUNT [--seed N] [--country CODE|all] [--table COMPETITION]";
    public override string What => "plays seasons without a window, and fails when a rule of the world is broken";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        Dice.Seed(arguments.Number("seed", 1));
        var world = AuthoredWorld.Read();
        var faults = 0;
        foreach (var country in CountriesOf(arguments.Text("country") ?? FirstCountry))
        {
            var career = new HiddenCareer(country.ID);
            Console.WriteLine($"A career in {country.Nombre}, with {AuthoredWorld.Data.Equipos[PlayerMNG.Instance.EquipoID].Nombre}");
            for (var season = 1; season <= arguments.Count(1); season++) faults += Play(career, world, arguments.Text("table"), isFirst: season == 1);
        }
        Console.WriteLine(faults == 0 ? "Every rule of the world has held." : $"{faults} rules of the world were broken.");
        return faults == 0 ? 0 : 1;
    }

    static int Play(HiddenCareer career, AuthoredWorld world, string? table, bool isFirst)
    {
        var watch = Stopwatch.StartNew();
        if (!isFirst) career.Season.PrepararSiguienteTemporada();
        var (rules, report) = (new SeasonRules(career.Season, world), new SeasonReport(career.Season));
        career.PlaySeason();
        report.Print(watch.Elapsed.TotalSeconds);
        if (table is not null) SeasonReport.PrintTable(Find(career.Season, table));

        var broken = rules.Broken().ToList();
        foreach (var fault in broken) Console.Error.WriteLine(fault);
        return broken.Count;
    }

    /// <summary>By id or code. Several phases share a code: then it is the first.</summary>
    static CompeticionBase Find(Temporada season, string wanted) =>
        season.CompeticionesTemporada.Values.FirstOrDefault(competition => $"{competition.ID}" == wanted || competition.TLA.Equals(wanted, StringComparison.OrdinalIgnoreCase))
        ?? throw new ContentException($"there is no competition '{wanted}' in this season. There: {string.Join(", ", season.CompeticionesVisibles.Select(id => $"{id} ({season.CompeticionesTemporada[id].TLA})"))}");

    static IEnumerable<EquipoBase> CountriesOf(string code)
    {
        var withLeague = AuthoredWorld.Data.Competiciones.Values.OfType<Liga>().Select(league => AuthoredWorld.Data.Equipos[league.NacionID]).Distinct().ToList();
        if (code == "all") return withLeague;
        return [withLeague.Find(nation => nation.TLA.Equals(code, StringComparison.OrdinalIgnoreCase)) ?? throw new ContentException($"'{code}' is no country with a league. There: {string.Join(", ", withLeague.Select(nation => nation.TLA))}")];
    }
}
