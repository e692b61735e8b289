using System.Globalization;
using System.Text.Json.Nodes;
using Game.App.Saves;
using Game.Testing;

namespace Tests.Career;

/// <summary>
/// The folder KeptCareer holds a career as the game's first players have it, in the middle of its second season. KeptCareerInTalks is of a
/// later version, in a transfer window in which he has talked to two clubs. Every version must read them: what it loses here, it takes from
/// the players too. So a failure is mended in the game, never by making these files anew.
/// </summary>
public sealed class KeptCareerTests
{
    /// <summary>Times that go on, the game's copies of what the account tells it, and what no version needs any more.</summary>
    static readonly string[] changing = ["account.Now", "account.Answered", "BoxSlots", "EnergyDrinks", "Shop_Purchases"];

    /// <param name="closed">The moment in which it was closed: no countdown ends meanwhile.</param>
    [Theory]
    [InlineData("KeptCareer", "2030-08-01 14:38:58")]
    [InlineData("KeptCareerInTalks", "2030-08-01 19:27:33")]
    public void An_old_career_opens_with_everything_in_it(string folder, string closed)
    {
        using var career = CareerTry.With(Content.PathOf($"../tests/Game/Career/{folder}"));
        Clock.Now = Clock.Service = DateTime.Parse(closed, CultureInfo.InvariantCulture);
        var before = Everything();
        career.Launch();
        career.WaitForHome();
        career.Settle();
        // Season and history are only written when they go on.
        CompetitionManager.Instance.SaveDataDirect();
        DataManager.Instance.SaveRecords();
        career.Close();

        var lost = before.Except(Everything()).Where(line => !changing.Any(line.StartsWith)).ToList();
        if (lost.Count > 0) Assert.Fail($"{lost.Count} stored values are lost or changed, such as\n{string.Join('\n', lost.Take(20))}");
    }

    /// <summary>A line for each stored value, with the names that lead to it.</summary>
    static HashSet<string> Everything()
    {
        HashSet<string> lines = [];
        using (var accounts = Database.OpenToRead(Storage.PathOf("../account/accounts.db")))
            Add("account", JsonNode.Parse(accounts.Rows("SELECT state FROM Account").Single()["state"]));
        Add("settings", JsonNode.Parse(File.ReadAllText(Settings.File)));
        foreach (var file in Directory.GetFiles(Storage.PathOf("0"), "*.txt").Append(Storage.PathOf("Profiles")))
        {
            var text = Encryption.Decrypt(File.ReadAllText(file), Encryption.Password);
            Add(Path.GetFileNameWithoutExtension(file), Encryption.IsPlain(text) ? JsonNode.Parse(text) : text);
        }
        return lines;

        void Add(string path, JsonNode? node)
        {
            if (node is JsonObject members) foreach (var (name, member) in members) Add($"{path}.{name}", member);
            else if (node is JsonArray items) foreach (var (place, item) in items.Index()) Add($"{path}[{place}]", item);
            else lines.Add($"{path} = {node}");
        }
    }
}
