using System.Text.Json;
using Game.Testing;

namespace Tests.Services;

/// <summary>The analytics and the crash log, as their files show them.</summary>
public sealed class RecordTests : IDisposable
{
    readonly PaperMatch paper = new();
    readonly string file = Storage.PathOf("../records.jsonl");

    public void Dispose()
    {
        GameServices.Analytics = null;
        KamunoCrashlytics.RecordTo(null);
        paper.Dispose();
    }

    List<(string Kind, JsonElement Values)> Records => [.. File.ReadLines(file).Select(line => JsonElement.Parse(line))
        .Select(record => (record.GetProperty("kind").GetString()!, record.GetProperty("values")))];

    [Fact]
    public void Every_event_of_a_match_begins_with_how_the_player_stands()
    {
        string[] common = ["match", "playfabID", "resource_coin", "resource_gem", "resource_energy", "elo", "skills", "frustation"];
        GameServices.Analytics = new RecordFile(file);
        paper.Pitch.LetsMatchClose = true;
        paper.Play(new(2, 0));
        paper.Game.Until(() => Records[^1].Kind == "MatchEnd");

        Assert.Equal(["MatchStart", "GameplaySequence", "MatchEnd"], Records.Select(record => record.Kind).Distinct());
        Assert.All(Records, record => Assert.Equal(common, record.Values.EnumerateObject().Take(8).Select(value => value.Name)));
        Assert.Equal("Match_1_0", Records[0].Values.GetProperty("match").GetString());
        Assert.Equal($"{MatchINFO.ResultType}", Records[^1].Values.GetProperty("result").GetString());

        AnalyticsMNG.Instance.EventLogIn();
        Assert.Equal("""{"tester":0}""", Records[^1].Values.GetRawText());
    }

    [Fact]
    public void The_crash_log_keeps_the_message_with_its_values_and_the_exception()
    {
        KamunoCrashlytics.RecordTo(new RecordFile(file));
        KamunoCrashlytics.IncreaseFlag();
        KamunoCrashlytics.Log(new TimeoutException("late"), "Test", 1, null);
        KamunoCrashlytics.LogMsg("Next");
        for (var frame = 0; frame < 3; frame++) Log.Error("ball, Update", new InvalidOperationException("flat"));

        Assert.Equal(["[Test]\n[STATUS]:\n{1}\n{NULL!}\nDEBUG FLAG: 1", "System.TimeoutException: late", "[Next]\n[STATUS]:",
            "System.InvalidOperationException: flat"],
            Records.Select(record => record.Values.GetProperty("text").GetString()));
    }

    [Fact]
    public void A_file_of_records_stays_small_and_never_fails_its_caller()
    {
        var records = new RecordFile(file, mostBytes: 1000);
        for (var number = 0; number < 100; number++) records.Add("count", new() { ["number"] = number });
        Assert.Equal(99, Records[^1].Values.GetProperty("number").GetInt32());
        Assert.InRange(Directory.GetFiles(Storage.PathOf(".."), "records*").Sum(name => new FileInfo(name).Length), 900, 2000);

        new RecordFile(Path.Combine(file, "nowhere")).Add("lost", []);
    }
}
