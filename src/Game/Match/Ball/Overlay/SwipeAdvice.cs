namespace Game.Match.Ball;

/// <summary>Tells a player why his swipe was refused.</summary>
public sealed class SwipeAdvice : Component
{
    const float RealSecondsShown = 3;

    [Child("Advice")] readonly Widget advice = null!;
    [Child("Advice/Label")] readonly Label words = null!;

    float shownUntil;

    static BallController Ball => BallController.Instance;

    /// <summary>Advice is shown between two swipes, but not in the tutorial, where the guide gives her own.</summary>
    static bool IsWanted => Ball.IsAwaitingSwipe && !Ball.BallSwipe.IsDrawing && !VuruduCore.IsTutorialMatch;

    protected override void Started() => Ball.BallSwipe.Refused += OnRefused;

    void OnRefused(SwipeFault fault)
    {
        words.Text = Texts.Get($"K_Swipe_{fault}");
        shownUntil = Clock.Real + RealSecondsShown;
    }

    protected override void LateFrame()
    {
        if (!IsWanted) shownUntil = 0;
        advice.Active = Clock.Real < shownUntil;
    }
}
