using Game.Testing;
using Tests.Match.Ball;

namespace Tests.Tutorial;

public sealed class MatchLessonTests : IDisposable
{
    const string DeepPassHint = "TutoPlay_DeepPass/AnimationHand";

    readonly ShotTry shot = new();

    public void Dispose() => shot.Dispose();

    static bool IsShown(string path) => MatchGuide.Instance.Find<Widget>($"Panel_Tutorial/{path}").IsShown;

    void PassTo(Vector3 place)
    {
        shot.Game.Seconds(0.7f);
        shot.Swipe(place);
        shot.Game.Until(() => !shot.Play.IsWaitingForSwipe);
    }

    [Fact]
    public void The_deep_pass_is_shown_once_it_has_failed_and_works_as_shown()
    {
        shot.Freeze(ShotTry.InFull(StoredPlay.Named(MatchMNG.TUTORIAL_DEEP_PASS).Request(SCSequenceDifficulty.TUTORIAL)));
        TutorialManager.Instance.StartDeepPassTutorial();
        PassTo(new(1, 0, 11));
        shot.Play.Continue();
        Assert.False(IsShown(DeepPassHint));

        PassTo(new(-5, 0, 28));
        SequenceMNG.Instance.SequenceFail(0);
        shot.Game.Until(() => ShotTry.Replay.ReplayOn);
        RetryGUI.Instance.OnRetryClick();
        shot.Game.Until(() => IsShown(DeepPassHint));
        shot.Play.Continue();

        PassTo(new(-5, 0, 28));
        Assert.False(IsShown(DeepPassHint));
        shot.Play.Continue();
        Assert.Equal((true, 2), (shot.Play.IsWaitingForSwipe, SequenceMNG.Instance.SequenceResultData.PassesCounter));
    }

    [Fact]
    public void It_is_not_shown_to_a_striker_who_has_missed()
    {
        shot.Freeze(ShotTry.InFull(StoredPlay.Named(MatchMNG.TUTORIAL_DEEP_PASS).Request(SCSequenceDifficulty.TUTORIAL)));
        TutorialManager.Instance.StartDeepPassTutorial();
        PassTo(new(-6, 0, 22));
        shot.Play.Continue();
        Assert.Equal((true, 1), (shot.Play.IsWaitingForSwipe, SequenceMNG.Instance.SequenceResultData.PassesCounter));
        SequenceMNG.Instance.SequenceFail(0);
        shot.Game.Until(() => ShotTry.Replay.ReplayOn);
        RetryGUI.Instance.OnRetryClick();
        shot.Game.Seconds(4);
        Assert.False(IsShown(DeepPassHint));
    }

    [Fact]
    public void The_guide_explains_the_bench_until_a_click()
    {
        shot.Freeze(ShotTry.Front);
        MatchINFO.TutorialBanquillo = true;
        TutorialManager.Instance.StartBenchTutorial();
        shot.Game.Seconds(1);
        Assert.True(IsShown("TutoGirl/Tutorial_Girl_Left") && IsShown("TutoGirl/Balloon_Tuto_Top"));
        shot.Game.Tap(new Vector2(270, 100));
        shot.Game.Seconds(1);
        Assert.False(IsShown("TutoGirl/Tutorial_Girl_Left") || MatchINFO.TutorialBanquillo);
    }
}
