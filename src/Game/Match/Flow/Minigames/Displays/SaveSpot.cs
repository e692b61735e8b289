namespace Game.Match.Flow;

/// <summary>Marks where the shot comes while the goalkeeper can still choose. A ring closes on the mark as the ball draws near.</summary>
public sealed class SaveSpot : Component
{
    /// <summary>How large the closing ring begins, in sizes of the mark.</summary>
    const float WidestRing = 2.4f;

    [Child("Halo")] readonly Widget halo = null!;
    [Child("Spot")] readonly Widget spot = null!;
    [Child("Spot/Ring")] readonly Widget ring = null!;

    protected override void LateFrame()
    {
        halo.Active = spot.Active = MinigameGoalkeeper.InstanceOrNone is { IsAwaitingSwipe: true };
        if (!spot.Active) return;
        var save = MinigameConfig.GetGoalkeeperMinigameConfig()!;
        var ball = BallController.Instance;
        halo.PlaceAtPixel(save.MinigameCamera.ToScreen(ball.Ball.Object.DrawnPlace.Translation));
        spot.PlaceAtPixel(save.MinigameCamera.ToScreen(save.SavePoint));
        ring.Scale = new(float.Lerp(1, WidestRing, ball.TimeToPathEnd / ball.PathDuration));
    }
}
