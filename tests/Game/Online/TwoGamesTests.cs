using System.Text.RegularExpressions;
using Game.Testing;
using static Game.Testing.OnlineProcess;

namespace Tests.Online;

/// <summary>A server and two games, each in a process of its own and at a frame rate of its own.</summary>
public class TwoGamesTests
{
    /// <summary>None of the clubs of one career belongs to the other's world.</summary>
    const int Scotland = 164;

    [Fact]
    public void Over_a_late_and_lossy_line_both_see_the_same_men_shots_and_score_and_come_home_with_opposite_results()
    {
        using var server = new LocalServer(plays: 5);
        using var ana = new OnlineProcess(server.CardFile, "Ana Ruiz", seed: 1, framesASecond: 60);
        ana.Await(Searching);
        using var line = server.SpoilRoom();
        using var ben = new OnlineProcess(server.CardFile, "Ben Cole", seed: 2, framesASecond: 24, nation: Scotland);
        var (anas, bens) = (ana.Await(Home), ben.Await(Home));

        Assert.NotEqual(0, line.Packets);
        Assert.Equal(Seen(ana), Seen(ben));
        Assert.Equal(5, Seen(ana).Count(said => said.StartsWith(Play)));
        var score = Regex.Match(anas, @"(\w+ \w+)  (\d) - (\d)  ");
        Assert.Contains(score.Value, bens);
        var (creatorGoals, rivalGoals) = (int.Parse(score.Groups[2].Value), int.Parse(score.Groups[3].Value));
        Assert.Equal(Seen(ana).Count(said => said == $"{Play} goal"), creatorGoals + rivalGoals);
        Assert.NotEqual(0, creatorGoals + rivalGoals);

        var anasLead = Math.Sign(creatorGoals - rivalGoals) * (score.Groups[1].Value == "Ana Ruiz" ? 1 : -1);
        Assert.Contains(Texts.Get($"K_Online{(ResultType)anasLead}Text"), anas);
        Assert.Contains(Texts.Get($"K_Online{(ResultType)(-anasLead)}Text"), bens);
        var table = ServerGuest.Enter(server.Card, "Onlooker").Get("/rank?quantity=9&leagueid=bronze").Json["data"].Items;
        Assert.Equal(new[] { 0, 1, 3 }[anasLead + 1], table.Single(row => row["name"].Text == "Ana Ruiz")["points"].Whole);
    }

    static List<string> Seen(OnlineProcess game) =>
        game.Said.FindAll(line => line.StartsWith(Men) || line.StartsWith(Shot) || line.StartsWith(Play));

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void When_one_is_killed_the_other_comes_home_with_the_points(bool isTheFirst)
    {
        using var server = new LocalServer();
        using var first = new OnlineProcess(server.CardFile, "Ana Ruiz", seed: 1);
        first.Await(Searching);
        using var second = new OnlineProcess(server.CardFile, "Ben Cole", seed: 2);
        var (victim, other) = isTheFirst ? (first, second) : (second, first);
        victim.Await(Shot);
        victim.Kill();
        using var store = Database.OpenToRead(Path.Combine(server.Folder, "server.db"));
        Assert.True(SpinWait.SpinUntil(
            () => store.Rows("SELECT 1 FROM matches WHERE json ->> '$.Abandoned' IS NOT NULL").Count > 0, TimeSpan.FromMinutes(1)));
        // Now the dead one can no longer object.
        server.Pass(TimeSpan.FromMinutes(1));
        Assert.Contains(Texts.Get("K_OnlineRivalLeft"), other.Await(Home));
    }
}
