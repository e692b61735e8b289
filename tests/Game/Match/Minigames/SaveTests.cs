using Game.Testing;
using static Tests.Match.Minigames.MinigameTry;

namespace Tests.Match.Minigames;

public class SaveTests
{
    const string Hint = "MiniGamesGUI/Icons_Hands_Gestures", Hand = "TutorialGUI/Panel_Tutorial/TutoPlay_Goalkepeer";
    /// <summary>Real time in which a person sees the mark and begins to move.</summary>
    const float ReactionSeconds = 0.45f;

    static bool EndsInGoal(MinigameTry player)
    {
        player.Game.Until(() => player.Play.IsOver);
        return player.Play.Result.playerGoal;
    }

    /// <param name="metresOff">Without it nobody swipes.</param>
    [Theory]
    [InlineData(0f, false)]
    [InlineData(0.9f, false)]
    [InlineData(4f, true)]
    [InlineData(null, true)]
    public void Every_stored_shot_is_saved_by_a_person_who_swipes_near_it_and_goes_in_otherwise(float? metresOff, bool isGoal)
    {
        using var player = new MinigameTry(frameSeconds: 1 / 30f);
        var wrong = new List<string>();
        foreach (var play in StoredPlay.ReadAll().Where(play => play.Type == nameof(SCTypes.SequenceType.GoalkeeperMinigame)))
        {
            player.Launch(play.Name);
            player.Until(SCEventTypes.GoalkeeperMinigameStart);
            player.Game.Seconds(ReactionSeconds);
            if (metresOff is { } off) player.Swipe(off);
            if (EndsInGoal(player) != isGoal) wrong.Add(play.Name);
            Assert.Single(player.Heard, SCEventTypes.GoalkeeperMinigameCompleted);
            Assert.False(IsShown(Hint));
            Assert.Equal(Vector3.One, MatchGamePlay_LS.Instance.GoalTrigger!.Scale);
        }
        Assert.Empty(wrong);
    }

    [Theory]
    [InlineData(0.9f, true)]
    [InlineData(1.1f, false)]
    public void A_metre_decides(float metresOff, bool isSaved)
    {
        using var player = new MinigameTry();
        player.Launch(FreeKick);
        player.Until(SCEventTypes.GoalkeeperMinigameStart);
        Assert.True(IsShown(Hint));
        player.Swipe(metresOff);
        Assert.Equal(isSaved, MinigameGoalkeeper.Instance.Collider.IsEnabled);
        Assert.Equal(!isSaved, EndsInGoal(player));
    }

    [Theory]
    [InlineData("placed-penalty", 0.08f)]
    [InlineData("from-a-long-way", 0.19f)]
    public void Time_slows_more_for_a_near_shot_and_comes_back(string play, float slowest)
    {
        using var player = new MinigameTry();
        player.Launch(play);
        player.Until(SCEventTypes.GoalkeeperMinigameStart);
        var paces = new List<float>();
        for (var start = Clock.Real; Clock.Real - start < 1.5f; player.Game.Frames()) paces.Add(Clock.Scale);
        Assert.Equal(slowest, paces.Min(), 0.02f);
        Assert.Equal(1, paces[^1], 0.02f);
    }

    [Fact]
    public void A_tap_and_a_winding_swipe_do_not_use_up_the_dive()
    {
        using var player = new MinigameTry();
        player.Launch(FreeKick);
        player.Until(SCEventTypes.GoalkeeperMinigameStart);
        player.Tap();
        foreach (var _ in Finger.Along([new(100, 600), new(400, 600), new(110, 620)], seconds: 0.2f)) player.Game.Frames();
        Assert.DoesNotContain(SCEventTypes.GoalkeeperMinigameTouchFinished, player.Heard);
        player.Swipe();
        Assert.False(EndsInGoal(player));
    }

    [Fact]
    public void Grass_fills_the_goalkeepers_view_down_to_the_lower_edge_and_the_boards_come_back_after_it()
    {
        // As the shader of the pitch has it.
        const float Lawn = 52;
        using var player = new MinigameTry();
        Window.Resize(new(540, 1170));
        player.Launch(FreeKick);
        player.Until(SCEventTypes.GoalkeeperMinigameStart);
        var boards = Scenes.Root.Find("/MatchArt_Root/Stadium/Boards/BehindGoal");
        var edge = MinigameGoalkeeper.Instance.MinigameCamera.RayThroughViewport(new(0.5f, 0));
        Assert.InRange(edge.At(-edge.From.Y / edge.Way.Y).Z, 45, Lawn);
        Assert.False(boards.Active);
        EndsInGoal(player);
        Assert.True(boards.Active);
    }

    [Theory]
    [InlineData(FreeKick)]
    [InlineData("top-corner-penalty")]
    [InlineData("top-corner-penalty", 1 / 3f)]
    public void The_lesson_holds_the_ball_in_the_air_until_a_swipe_is_good(string play, float frameSeconds = 1 / 60f)
    {
        using var player = new MinigameTry(isBeginner: true, frameSeconds);
        player.Launch(play);
        player.Until(SCEventTypes.GoalkeeperMinigameTutorialStart);
        player.Swipe(metresOff: 2);
        player.Game.Seconds(2);
        Assert.Equal(0, Clock.Scale);
        Assert.Equal((true, false), (IsShown(Hand), IsShown(Hint)));
        Assert.True(MinigameGoalkeeper.IsFirstTimeGoalkeeperMinigame());

        player.Swipe();
        Assert.False(IsShown(Hand));
        Assert.False(MinigameGoalkeeper.IsFirstTimeGoalkeeperMinigame());
        Assert.False(EndsInGoal(player));
    }

    [Fact]
    public void The_lesson_still_waits_for_him_after_the_notice_of_a_lost_account()
    {
        using var player = new MinigameTry(isBeginner: true);
        player.Launch(FreeKick);
        player.Until(SCEventTypes.GoalkeeperMinigameTutorialStart);
        ZVPopUpMNG.Instance.ShowNoInternetConnectionPopup(() => { });
        player.Game.Seconds(4);
        ZVPopUpMNG.Instance.WithdrawNoInternetConnectionPopup();
        player.Game.Seconds(2);
        player.Swipe();
        Assert.False(EndsInGoal(player));
    }
}
