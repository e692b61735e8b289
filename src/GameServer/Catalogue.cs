using System.Text.Json;

namespace GameServer;

/// <summary>
/// What the server's keeper decides: leagues, prizes, items, gift codes, news. The first start copies it into his folder.
/// </summary>
/// <param name="Leagues">From the lowest up.</param>
/// <param name="LastPositionsOfPrizes">A league's first prize goes down to the first of these, its second down to the second.</param>
sealed record Catalogue(
    List<Catalogue.League> Leagues, int[] LastPositionsOfPrizes, List<Catalogue.Item> Items, Dictionary<string, string> Gifts,
    List<Catalogue.Notice> News, Dictionary<string, string> Config, bool HasOfflineRanking, HashSet<string> BannedProfiles)
{
    /// <param name="Prizes">In gems, the first prize first.</param>
    public sealed record League(string Id, string Name, string Icon, int PointsToAscend, int PointsToStay, int[] Prizes);
    public sealed record Item(string Id, string Name, string CategoryId, string Category);
    public sealed record Notice(string Title, string Body);
    public sealed record Prize(string Id, string Name, int Quantity, int FromPosition, int ToPosition, string League);

    const string FileName = "catalogue.json";

    static readonly JsonSerializerOptions strict = new() { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    public IEnumerable<Prize> Prizes => Leagues.SelectMany(league => league.Prizes.Take(LastPositionsOfPrizes.Length).Select((gems, i) =>
        new Prize($"{league.Id}-{i + 1}", "Gems", gems, i == 0 ? 1 : LastPositionsOfPrizes[i - 1] + 1, LastPositionsOfPrizes[i],
            league.Id)));

    public League LeagueOf(string id) => Leagues.Find(league => league.Id == id) ?? throw new Refusal(LEAGUE_DOESNT_EXIST);
    public League? Above(League league) => Leagues.ElementAtOrDefault(Leagues.IndexOf(league) + 1);
    public League? Below(League league) => Leagues.ElementAtOrDefault(Leagues.IndexOf(league) - 1);

    public static Catalogue In(string folder)
    {
        var file = Path.Combine(folder, FileName);
        if (!File.Exists(file))
        {
            using var usual = new BinaryReader(typeof(Catalogue).Assembly.GetManifestResourceStream(FileName)!);
            Storage.WriteSafely(file, usual.ReadBytes((int)usual.BaseStream.Length));
        }
        try { return JsonSerializer.Deserialize<Catalogue>(File.ReadAllBytes(file), strict) ?? throw new JsonException("it is empty"); }
        catch (JsonException error) { throw new InvalidDataException($"{file} cannot be read: {error.Message}"); }
    }
}
