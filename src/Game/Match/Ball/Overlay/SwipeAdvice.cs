namespace Game.Match.Ball;

/// <summary>Tells a player why his swipe was refused.</summary>
public sealed class SwipeAdvice : Component
{
    const float RealSecondsShown = 3;

    [Child("Advice")] readonly Widget advice = null!;
    [Child("Advice/Label")] readonly Label words = null!;

    float shownUntil;

    static BallController Ball => BallController.Instance;

    /// <summary>The tutorial has a voice of its own.</summary>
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
