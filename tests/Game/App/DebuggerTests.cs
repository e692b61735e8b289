namespace Tests.App;

public sealed class DebuggerTests : IDisposable
{
    readonly TestGame game = new();
    readonly List<LogLine> seen = [];
    readonly List<string> enabled;

    public DebuggerTests()
    {
        Debugger.Log("LOAD", "the tuning is read");
        enabled = [.. Debugger.EnabledTagsList];
        Log.Written += seen.Add;
    }

    public void Dispose()
    {
        Log.Written -= seen.Add;
        Debugger.LogInstances.Clear();
        Debugger.EnabledTagsList.Clear();
        Debugger.EnabledTagsList.AddRange(enabled);
        Debugger.DebugEnabled = true;
        game.Dispose();
    }

    [Fact]
    public void A_line_carries_its_tag_colour_and_level()
    {
        Debugger.LogWarning("MATCH", 2);
        Debugger.LogError("UNKNOWN", "never seen");
        Assert.Equal([new("MATCH", "<color=#FFDDDD>[MATCH] 2</color>", null, LogLevel.Warning)], seen);
        Assert.Equal(["2"], game.Lines("MATCH"));
        Assert.Equal(("FFDDDD", "888888"), (Debugger.GetColor("match"), Debugger.GetColor("UNKNOWN")));
        Assert.False(Debugger.shouldShowMessage("match"));
    }

    [Fact]
    public void Listening_to_one_sender_drops_the_others()
    {
        SceneObject ball = new("Ball"), other = new("Other");
        Debugger.LogInstances["BALL"] = [ball];
        Debugger.Log("BALL", "nobody");
        Debugger.Log("BALL", "other", other);
        Debugger.Log("BALL", "ball", ball);
        Debugger.Log("MATCH", "nobody");
        Debugger.Log("MATCH", "other", other);
        Assert.Equal(["[BALL] ball", "[MATCH] nobody"], seen.Select(line => line.PlainText));
    }

    [Fact]
    public void A_configuration_can_be_applied_again_and_its_master_switch_counts()
    {
        var tuning =
            new DebugTagsConfig { DebuggingEnabled = true, Tags = [new("SEEN", "#010203") { Enabled = true }, new("BALL", "nonsense")] };
        tuning.Init();
        tuning.Init();
        Assert.Single(Debugger.EnabledTagsList, "SEEN");
        Assert.DoesNotContain("BALL", Debugger.EnabledTagsList);
        Assert.Equal(("010203", "000000"), (Debugger.GetColor("SEEN"), Debugger.GetColor("BALL")));
        Tuning.Load<DebugTagsConfig>("DebugConfig/DebugTagsConfig").Init();

        new DebugTagsConfig { Tags = null }.Init();
        Debugger.LogError("SEEN", "silence");
        Assert.DoesNotContain(seen, line => line.Tag == "SEEN");
    }

    [Fact]
    public void Without_its_tuning_the_log_has_the_default_tags()
    {
        var content = Content.Folder;
        using var fresh = new TestGame();
        Content.Folder = Storage.Folder;
        try
        {
            Debugger.Init();
            Assert.Contains(DebugTagsConfig.TagList, node => node is { Tag: "GAME_MANAGER", Enabled: false });
        }
        finally
        {
            Content.Folder = content;
            Debugger.Init();
        }
    }
}
