namespace Game.Match.Ai;

/// <summary>Says which layers of the match do not bump into each other.</summary>
public sealed class MatchLayers : Component
{
    const string Aim = "LAYER_AIM", BallAhead = "LAYER_BALL_AHEAD";

    static readonly string[] solid = [TAGS.LAYER_BALL, TAGS.LAYER_AGENT, TAGS.LAYER_INTERACT_BALL, TAGS.LAYER_GOALKEEPER, BallAhead];

    protected override void Created()
    {
        // The ball passes through footballers: how they play it is decided, not left to chance. Only a wall stops it.
        PhysicsLayers.KeepApart(TAGS.LAYER_BALL, TAGS.LAYER_AGENT);
        // These layers exist only for ray casts and queries, and must not collide with anything.
        string[] unfelt = [TAGS.LAYER_TOUCH_SWIPE, TAGS.LAYER_TOUCH_INIT, TAGS.LAYER_GOALKEEPER_PLANE, TAGS.LAYER_GOALKEEPER_MINIGAME, Aim];
        foreach (var touched in unfelt)
            foreach (var other in solid) PhysicsLayers.KeepApart(touched, other);
        // The invisible ball that predicts the bounces of a pass must not collide with anybody.
        foreach (var other in solid) PhysicsLayers.KeepApart(BallAhead, other);
        PhysicsLayers.KeepApart(TAGS.LAYER_GOALKEEPER, TAGS.LAYER_GROUND);
        PhysicsLayers.KeepApart(TAGS.LAYER_GOALKEEPER, TAGS.LAYER_INTERACT_BALL);
        // Footballers have no gravity and are kept at height 0, so they need not collide with the ground.
        PhysicsLayers.KeepApart(TAGS.LAYER_AGENT, TAGS.LAYER_GROUND);
        PhysicsLayers.KeepApart(TAGS.LAYER_INTERACT_BALL, TAGS.LAYER_GROUND);
    }
}
