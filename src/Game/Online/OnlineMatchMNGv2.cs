namespace Game.Online;

/// <summary>An online match: two players take turns, and each sees the other's shots.</summary>
[StandIn]
public sealed class OnlineMatchMNGv2 : Component, ISingle
{
    /// <summary>This device plays the current play; the other one watches.</summary>
    public static bool ImPlaying { get; set; }
    public static bool OnLineMatchInProgress { get; set; }
    /// <summary>This device created the match.</summary>
    public bool ImTheHost { get; set; }
    /// <summary>The shot that was just made on this device, for the other one to show.</summary>
    public Signal<BallController.TouchSwipeParams> ShotMade = new();

    public void SetShootParams(
        Vector3 targetPos, Vector3 pathStartPoint, SwipeMode swipeMode, float effectDirection, float maxEffectDistance) =>
        ShotMade.Raise(new(targetPos, pathStartPoint, swipeMode, effectDirection, maxEffectDistance));

    [OnRestart]
    static void Reset() => ImPlaying = OnLineMatchInProgress = false;

    public void SendPlayResult(PlayResult result) { }
    public void SendPlayerOnNextPlayFinished() { }
}
