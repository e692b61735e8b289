/*
 * Plays whole football seasons for one or more countries and counts the broken rules, so that the
 * exit code is 0 only when none was found. Run reads the content, seeds the dice and starts a
 * career in each chosen country, then calls Play once for each season. HiddenCareer holds the
 * running season that Play, the rules, the report and the scores all look at, so a career must be
 * started before anything reads it. The scores gather over all countries and are printed once at
 * the end.
 */
using System.Diagnostics;
using Forge.World;

namespace Forge.Commands;

/// <summary>The football world lives by itself: whoever changes its tables or rules sees here whether it still does.</summary>
sealed class Seasons : Command
{
    public override string Name => "seasons";
    public override string Options => "COUNT [--seed N] [--country CODE,CODE|all] [--table COMPETITION]";
    public override string What => "plays seasons without a window, and fails when a rule of the world is broken";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        Dice.Seed(arguments.Number("seed", 1));
        using var data = new TemporaryData();
        var world = AuthoredWorld.Read();
        var faults = 0;
        var scores = new LeagueScores();
        foreach (var country in CountriesOf(arguments.Text("country") ?? HiddenCareer.FirstCountry))
        {
            HiddenCareer.Start(country.TLA);
            Console.WriteLine($"A career in {country.Nombre}, with {AuthoredWorld.Data.Equipos[PlayerMNG.Instance.EquipoID].Nombre}");
            // The first season is the one that Start has made, so only the later ones need a step
            // forward before they are played.
            for (var season = 1; season <= arguments.Count(1); season++)
            {
                faults += Play(world, arguments.Text("table"), isFirst: season == 1);
                scores.Count(HiddenCareer.Season);
            }
        }
        scores.Print();
        Console.WriteLine(faults == 0 ? "Every rule of the world has held." : $"{faults} rules of the world were broken.");
        return faults == 0 ? 0 : 1;
    }

    static int Play(AuthoredWorld world, string? table, bool isFirst)
    {
        var watch = Stopwatch.StartNew();
        if (!isFirst) HiddenCareer.Step();
        // Rules and report are made after the step, so that they get the new season, and before it
        // is played. Asking for the broken rules has to wait until PlaySeason is through.
        var rules = new SeasonRules(HiddenCareer.Season, world);
        var report = new SeasonReport(HiddenCareer.Season);
        HiddenCareer.PlaySeason();
        report.Print(watch.Elapsed.TotalSeconds);
        if (table is not null) SeasonReport.PrintTable(Find(HiddenCareer.Season, table));

        // The list is made once, as the faults are both printed and counted.
        var broken = rules.Broken().ToList();
        foreach (var fault in broken) Console.Error.WriteLine(fault);
        return broken.Count;
    }

    /// <summary>By id or code. Several phases share a code: then it is the first.</summary>
    static CompeticionBase Find(Temporada season, string wanted)
    {
        var played = season.CompeticionesVisibles.Select(id => season.CompeticionesTemporada[id]).ToList();
        var names = string.Join(", ", played.Select(phase => $"{phase.ID} ({phase.TLA})"));
        return played.Find(phase => $"{phase.ID}" == wanted || phase.TLA.Equals(wanted, StringComparison.OrdinalIgnoreCase))
            ?? throw new ContentException($"there is no competition '{wanted}' in this season. There: {names}");
    }

    static List<EquipoBase> CountriesOf(string code)
    {
        var data = AuthoredWorld.Data;
        // A country with several leagues would come up once for each, hence Distinct.
        var withLeague = data.Competiciones.Values.OfType<Liga>().Select(league => data.Equipos[league.NacionID]).Distinct().ToList();
        // Codes may be in small letters, but "all" must be written just so. The exception comes
        // only when no code fits.
        var asked = withLeague.FindAll(nation => code == "all" || code.ToUpperInvariant().Split(',').Contains(nation.TLA));
        var codes = string.Join(", ", withLeague.Select(nation => nation.TLA));
        return asked.Count > 0 ? asked : throw new ContentException($"'{code}' is no country with a league. There: {codes}");
    }
}
