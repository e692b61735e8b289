using static Game.Match.Core.SCEvents.SCEventTypes;
using static Tests.Broadcast.MatchDay;

namespace Tests.Broadcast;

public class TransitionTests
{
    const string Continue = Intro + "/Button_Continue";
    static readonly Vector2 anywhere = new(200, 300);

    static string Showing => OnShow?.Object.Name.Replace("(Clone)", "") ?? "";
    static string[] Titles => [.. Scenes.Root.Find(Intro).All<Label>().Where(IsShownTitle).Select(label => label.Text)];

    static bool IsShownTitle(Label label) => label.Name.StartsWith("Label_K_PARTIDO") && label.ActiveInHierarchy;

    static List<SCEventTypes> Listen()
    {
        List<SCEventTypes> heard = [];
        var told = Enum.GetValues<SCEventTypes>().Where(what => what is >= MatchStart and <= MatchEndTransitionEnd or SequenceEnd);
        foreach (var what in told) SCEvents.Subscribe(what, () => heard.Add(what));
        return heard;
    }

    [Fact]
    public void The_kick_off_shows_walk_out_and_handshake_and_leaves_the_pitch_ready()
    {
        using var day = new MatchDay();
        var heard = Listen();
        var ball = BallController.Instance.Ball.Object.Get<Model>();
        day.Launch(SCTransitionType.StartMatch);
        Assert.Equal(" VS ", TextOf(Intro + "/Teams/Label_Result"));
        Assert.False(Shows(Continue) || Titles.Any() || ball.IsEnabled);
        Assert.Single(Camera.Shown);

        day.Game.Seconds(3.9f);
        Assert.StartsWith("MatchIntro_PlayersWalk", Showing);
        day.Game.Seconds(3.4f);
        Assert.Equal(("MatchIntro_Handshake", 0), (Showing, day.Endings));
        day.Game.Seconds(0.5f);
        Assert.Equal(1, day.Endings);
        Assert.Equal([MatchStart, TransitionEnd, MatchStartTransitionEnd, SequenceEnd], heard);
        Assert.Empty(CutScenes.Children);
        Assert.True(ball.IsEnabled && !Shows(Intro));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(true, 2)]
    [InlineData(true, 3)]
    [InlineData(false, 1)]
    [InlineData(false, 2)]
    public void Each_captain_stands_above_his_own_team_on_the_board(bool atHome, int seed)
    {
        using var day = new MatchDay(atHome, seed);
        day.Launch(SCTransitionType.StartMatch);
        Assert.Equal(atHome, IsOwnCaptainOnLeft);
        day.Game.Tap(anywhere);
        day.Game.Seconds(1);
        Assert.Equal(("MatchIntro_Handshake", atHome), (Showing, IsOwnCaptainOnLeft));
    }

    [Fact]
    public void No_team_mate_walks_out_with_the_players_number()
    {
        using var day = new MatchDay();
        SCTransitionConfig walkOut = default;
        SequenceConfigHelper.ConfigureAgentNamesAndNumbers(ref walkOut);
        Assert.Equal(11, walkOut.PlayerTeamNumbers.Append(PlayerMNG.Instance.TShirtNumber).Distinct().Count());
    }

    [Fact]
    public void Each_tap_ends_one_scene_of_the_kick_off()
    {
        using var day = new MatchDay();
        day.Launch(SCTransitionType.StartMatch);
        day.Game.Tap(anywhere);
        day.Game.Seconds(1);
        Assert.Equal("MatchIntro_Handshake", Showing);
        day.Game.Tap(anywhere);
        day.Game.Seconds(0.6f);
        Assert.Equal(1, day.Endings);
    }

    [Fact]
    public void Who_starts_on_the_bench_for_the_first_time_is_told_so_at_the_handshake()
    {
        using var day = new MatchDay();
        RelationsINFO.Init(RelacionesMNG.Instance, forceSubsitute: true);
        MatchDay.Match.SetupMatch(2, 1);
        day.Launch(SCTransitionType.StartMatch);
        day.Game.Tap(anywhere);
        day.Game.Seconds(5);
        Assert.Equal(("MatchIntro_Handshake", true, false), (Showing, MatchINFO.TutorialBanquillo, Shows(Intro)));
        var captain = OnShow!.Find<SkinnedModel>($"Player/{MaterialConfigurer.BODY_PATH}").Materials[MaterialConfigurer.KitSlot];
        Assert.NotSame(SCPublicParams.Instance.PLAYER_NAME, captain.Texture("_NameTex"));
        day.Game.Tap(anywhere);
        day.Game.Seconds(1);
        Assert.Equal(1, day.Endings);

        MatchDay.Match.SetupMatch(2, 1);
        Assert.False(MatchINFO.TutorialBanquillo);
    }

    [Fact]
    public void Every_break_waits_for_its_button_and_ends_once()
    {
        using var day = new MatchDay();
        var heard = Listen();
        (SCTransitionType Type, SCEventTypes Told, string Title, bool KeeperStays)[] breaks =
        [
            (SCTransitionType.HalfTime, MatchHalfTime, "Half-time", false),
            (SCTransitionType.ExtraTime, MatchExtraTimeStart, "Extra time", true),
            (SCTransitionType.ExtraTimeHalfTime, MatchExtraTimeHalfTime, "Half-time", false),
            (SCTransitionType.PenaltyShootout, MatchPenaltyShootout, "Penalties", true),
        ];
        foreach (var (ended, pause) in breaks.Index())
        {
            heard.Clear();
            SequenceMNG.Goalkeeper.EnableGoalkeeper();
            day.Launch(pause.Type);
            day.Game.Tap(anywhere);
            day.Game.Seconds(8);
            Assert.Equal(("Match_HalfTime", ended), (Showing, day.Endings));
            Assert.Equal([pause.Title], Titles);
            Assert.Equal(pause.KeeperStays, SequenceMNG.Goalkeeper.Find("Jugador").Active);

            day.Game.Tap(Continue);
            day.Game.Tap(Continue);
            day.Game.Seconds(0.45f);
            Assert.Equal([pause.Told, TransitionEnd, MatchHalfTimeTransitionEnd, SequenceEnd], heard);
            day.Game.Seconds(1);
            Assert.Equal(("", ended + 1), (Showing, day.Endings));
            Assert.False(Shows(Intro));
        }
    }

    [Fact]
    public void Whoever_still_clicks_when_the_picture_comes_back_does_not_end_a_break_that_he_has_not_seen()
    {
        using var day = new MatchDay();
        day.Launch(SCTransitionType.HalfTime);
        day.Game.Seconds(2);
        var place = Sight.PlaceOf(Continue)!.Value;
        day.Game.Click(place);
        day.Game.Until(() => day.Endings == 1);
        day.Launch(SCTransitionType.ExtraTime);
        day.Game.Seconds(0.4f);
        day.Game.Click(place);
        day.Game.Until(() => SkipTap.IsPossible);
        day.Game.Seconds(0.3f);
        day.Game.Click(place);
        day.Game.Seconds(0.5f);
        Assert.Equal((true, 1), (Shows(Continue), day.Endings));
        day.Game.Click(place);
        day.Game.Until(() => day.Endings == 2, atMostSeconds: 1);
    }

    [Theory]
    [InlineData(SCTransitionType.MatchEndVictory, "Victory")]
    [InlineData(SCTransitionType.MatchEndDraw, "Draw")]
    [InlineData(SCTransitionType.MatchEndDefeat, "Defeat")]
    public void Full_time_has_two_scenes_and_only_the_first_gives_way_to_a_tap(SCTransitionType type, string outcome)
    {
        using var day = new MatchDay();
        var heard = Listen();
        day.Launch(type);
        Assert.Equal($"Match_FullTime_{outcome}_01", Showing);
        Assert.Equal(["Full time"], Titles);
        Assert.False(Shows(Continue));
        day.Game.Tap(anywhere);
        day.Game.Tap(anywhere);
        day.Game.Seconds(2.5f);
        Assert.Equal($"Match_FullTime_{outcome}_02", Showing);
        day.Game.Seconds(0.6f);
        Assert.Equal([MatchEnd, TransitionEnd, MatchEndTransitionEnd, SequenceEnd], heard);
    }

    [Theory]
    [InlineData("Match_FullTime_Draw_01", "Match_HalfTime")]
    [InlineData("Match_FullTime_Draw_01 Match_HalfTime", "EmptyStadium")]
    public void A_broken_cut_scene_never_stops_a_match(string broken, string shownInstead)
    {
        using var day = new MatchDay();
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            foreach (var name in broken.Split(' '))
                File.WriteAllText(Path.Combine(folder.FullName, $"{name}.xml"), "<Object><Nobody/></Object>");
            Template.ReadFolder(folder.FullName);
            day.Launch(SCTransitionType.MatchEndDraw);
            Assert.Equal(shownInstead, Showing);
            Assert.Single(Camera.Shown);
            day.Game.Until(() => day.Endings == 1);
            Assert.Contains(day.Game.Lines(Missing.LogTag), line => line.Contains("Match_FullTime_Draw_01"));
        }
        finally
        {
            Template.ReadFolder(Content.PathOf("scenes/cut-scenes"));
            folder.Delete(recursive: true);
        }
    }
}
