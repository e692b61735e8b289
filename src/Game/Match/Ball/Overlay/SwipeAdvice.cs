namespace Game.Match.Ball;

/// <summary>Tells a player who hesitates what he may do with the ball, and one whose swipe was refused why.</summary>
public sealed class SwipeAdvice : Component
{
    // Real seconds
    const float HesitationSeconds = 1.5f, FaultSeconds = 3;

    [Child("Advice")] readonly Widget advice = null!;
    [Child("Advice/Label")] readonly Label words = null!;
    [Child("Advice/Warning")] readonly Widget warning = null!;

    /// <summary>Real time from which on the usual advice is shown.</summary>
    float adviceAt;
    string? faultKey, shownKey;

    static BallController Ball => BallController.Instance;

    /// <summary>The tutorial has a voice of its own.</summary>
    static bool IsWanted => Ball.IsAwaitingSwipe && !Ball.BallSwipe.IsDrawing && !VuruduCore.IsTutorialMatch;

    static string AdviceKey => Ball switch
    {
        { AllowPass: false } => "K_Swipe_Shoot",
        { AllowShoot: false } => "K_Swipe_Pass",
        _ => "K_Swipe_PassOrShoot",
    };

    protected override void Started() => Ball.BallSwipe.Refused += OnRefused;

    void OnRefused(SwipeFault fault)
    {
        faultKey = $"K_Swipe_{fault}";
        adviceAt = Clock.Real + FaultSeconds;
    }

    protected override void LateFrame()
    {
        if (IsWanted) Show(Clock.Real < adviceAt ? faultKey : AdviceKey);
        else BeginAnew();
    }

    void BeginAnew()
    {
        faultKey = null;
        adviceAt = Clock.Real + HesitationSeconds;
        Show(null);
    }

    void Show(string? key)
    {
        if (key == shownKey) return;
        shownKey = key;
        advice.Active = false;
        if (key is null) return;
        words.Text = Texts.Get(key);
        warning.Active = key == faultKey;
        advice.Active = true;
    }
}
