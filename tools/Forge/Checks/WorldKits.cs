using Forge.World;

namespace Forge.Checks;

/// <summary>Two clubs of one league can be told apart on the pitch.</summary>
sealed class WorldKits : Check
{
    /// <summary>The away side changes its shirt when the first ones clash. It should not have to do so too often.</summary>
    const double MostClashes = 0.25;

    public override IEnumerable<string> Faults()
    {
        var world = AuthoredWorld.Read();
        foreach (var league in AuthoredWorld.Data.Competiciones.Values.OfType<Liga>())
        {
            var clubs = league.EquiposCompeticion.Select(id => AuthoredWorld.Data.Equipos[id]).ToList();
            var pairs = (from home in clubs from away in clubs where home != away select (Home: home, Away: away)).ToList();
            foreach (var (home, away) in pairs.Where(pair => KitClash.ChoiceOfVisitors(pair.Home, pair.Away) == KitChoice.Third))
                yield return $"{world.Clubs.Find(row => row.Cells[0] == $"{away.ID}")!.Place}: "
                    + $"both shirts of {away.Nombre} look like the home shirt of {home.Nombre}";
            var share = pairs.Count(pair => KitClash.ChoiceOfVisitors(pair.Home, pair.Away) != KitChoice.Home)
                / (double)Math.Max(1, pairs.Count);
            if (share > MostClashes) yield return $"{world.PlaceOf(league)}: {share:P0} of the pairings clash in their first shirts";
        }
    }
}
