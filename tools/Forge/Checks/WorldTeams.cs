using System.Text.RegularExpressions;
using Forge.World;

namespace Forge.Checks;

/// <summary>Every club and nation has a name, a code and colours of its own, and a home where it can be.</summary>
sealed class WorldTeams : Check
{
    const int Id = 0, Name = 1, Code = 2, Strength = 3, Longitude = 4, Latitude = 5, FirstColor = 7, LastColor = 11, Nation = 12,
        League = 13, Cup = 14;
    const int IsoCode = 14;
    const int Nations = 209;
    /// <summary>In degrees. Farther from the capital or the equator nobody plays.</summary>
    const double FarthestFromCapital = 75, FarthestNorth = 75;

    readonly AuthoredWorld world = AuthoredWorld.Read();

    public override IEnumerable<string> Faults() =>
        world.Faults.Concat(new[] { world.Clubs, world.Specials, world.Nations }.SelectMany(FaultsOfTable)).Concat(FaultsOfNations())
            .Concat(FaultsOfClubs()).Concat(FaultsOfSpecials()).Concat(FaultsOfTactics());

    static IEnumerable<string> FaultsOfTable(List<AuthoredWorld.Row> rows)
    {
        foreach (var row in rows)
        {
            if (Array.Exists(row.Cells[FirstColor..(LastColor + 1)], color => !Regex.IsMatch(color, "^#[0-9A-Fa-f]{6}$")))
                yield return $"{row.Place}: a colour is not # and six digits";
            if (!Regex.IsMatch(row.Cells[Code], "^[A-Z]{3}$"))
                yield return $"{row.Place}: the code '{row.Cells[Code]}' is not three capital letters";
            if (int.Parse(row.Cells[Strength]) is <= 0 or > 100) yield return $"{row.Place}: the strength is not 1 to 100";
        }
        foreach (var fault in Repeated(rows, Id, "id").Concat(Repeated(rows, Name, "name"))) yield return fault;
    }

    static IEnumerable<string> Repeated(IEnumerable<AuthoredWorld.Row> rows, int column, string what) =>
        rows.GroupBy(row => row.Cells[column]).SelectMany(same => same.Skip(1))
            .Select(row => $"{row.Place}: the {what} '{row.Cells[column]}' stands there twice");

    IEnumerable<string> FaultsOfNations()
    {
        foreach (var fault in Repeated(world.Nations, Code, "code").Concat(Repeated(world.Nations, IsoCode, "country code")))
            yield return fault;
        foreach (var row in world.Nations)
            if (int.Parse(row.Cells[Id]) is < 1 or > Nations)
                yield return $"{row.Place}: nations have the ids 1 to {Nations}, which flags use";
    }

    IEnumerable<string> FaultsOfClubs()
    {
        foreach (var fault in world.Clubs.GroupBy(row => row.Cells[Nation]).SelectMany(country => Repeated(country, Code, "code")))
            yield return fault;
        var nations = world.Nations.ToDictionary(row => row.Cells[Id]);
        var codes = world.Nations.Select(row => row.Cells[Code]).ToHashSet();
        foreach (var row in world.Clubs.Concat(world.Specials))
        {
            if (nations.ContainsKey(row.Cells[Id])) yield return $"{row.Place}: the id is a nation's";
            if (codes.Contains(row.Cells[Code]))
                yield return $"{row.Place}: {row.Cells[Code]} is a nation's code, and the club would be shown as that nation";
            if (!nations.TryGetValue(row.Cells[Nation], out var home)) yield return $"{row.Place}: there is no nation {row.Cells[Nation]}";
            else if (Distance(row, home) > FarthestFromCapital || Math.Abs(Number(row, Latitude)) > FarthestNorth)
                yield return $"{row.Place}: the stadium is {Distance(row, home):0} degrees from the capital";
        }
    }

    IEnumerable<string> FaultsOfSpecials()
    {
        var clubs = world.Clubs.Select(row => row.Cells[Id]).ToHashSet();
        foreach (var row in world.Specials)
        {
            if (clubs.Contains(row.Cells[Id])) yield return $"{row.Place}: the id is a club's";
            if (row.Cells[League] != "0" || row.Cells[Cup] != "0")
                yield return $"{row.Place}: a club of the special events plays in no competition";
        }
    }

    /// <summary>A league needs a variety of tactic cards. They follow from the first and last digit of each club's id.</summary>
    IEnumerable<string> FaultsOfTactics() =>
        from league in world.Clubs.GroupBy(row => row.Cells[League])
        let ids = league.Select(row => int.Parse(row.Cells[Id])).ToList()
        where ids.DistinctBy(Tactics.GetAttackTacticID).Count() == 1 || ids.DistinctBy(Tactics.GetDefenseTacticID).Count() == 1
        select $"{league.First().Place}: all clubs of this league have the same tactic card: vary their ids' first and last digits";

    static double Distance(AuthoredWorld.Row club, AuthoredWorld.Row home)
    {
        var narrowing = Math.Cos(Number(home, Latitude) * Math.PI / 180);
        return Math.Sqrt(Math.Pow(Number(club, Latitude) - Number(home, Latitude), 2)
            + Math.Pow((Number(club, Longitude) - Number(home, Longitude)) * narrowing, 2));
    }

    static double Number(AuthoredWorld.Row row, int column) => double.Parse(row.Cells[column], CultureInfo.InvariantCulture);
}
