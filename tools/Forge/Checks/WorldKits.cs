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
            var pairings = (from home in clubs
                            from away in clubs
                            where home != away
                            select (Home: home, Away: away, Choice: KitClash.ChoiceOfVisitors(home, away))).ToList();
            foreach (var (home, away, _) in pairings.Where(pairing => pairing.Choice == KitChoice.Third))
            {
                var place = world.Clubs.Find(row => row.Cells[0] == $"{away.ID}")!.Place;
                yield return $"{place}: both shirts of {away.Nombre} look like the home shirt of {home.Nombre}";
            }
            var share = pairings.Count(pairing => pairing.Choice != KitChoice.Home) / (double)Math.Max(1, pairings.Count);
            if (share > MostClashes) yield return $"{world.PlaceOf(league)}: {share:P0} of the pairings clash in their first shirts";
        }
    }
}
