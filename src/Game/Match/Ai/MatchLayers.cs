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
        // What fingers touch is there for rays alone, and what shots are aimed at for questions.
        string[] unfelt = [TAGS.LAYER_TOUCH_SWIPE, TAGS.LAYER_TOUCH_INIT, TAGS.LAYER_GOALKEEPER_PLANE, TAGS.LAYER_GOALKEEPER_MINIGAME, Aim];
        foreach (var touched in unfelt)
            foreach (var other in solid) PhysicsLayers.KeepApart(touched, other);
        // The ball that runs ahead of a pass must bounce as if it were alone.
        foreach (var other in solid) PhysicsLayers.KeepApart(BallAhead, other);
        PhysicsLayers.KeepApart(TAGS.LAYER_GOALKEEPER, TAGS.LAYER_GROUND);
        PhysicsLayers.KeepApart(TAGS.LAYER_GOALKEEPER, TAGS.LAYER_INTERACT_BALL);
        // Footballers stand on the grass without weight.
        PhysicsLayers.KeepApart(TAGS.LAYER_AGENT, TAGS.LAYER_GROUND);
        PhysicsLayers.KeepApart(TAGS.LAYER_INTERACT_BALL, TAGS.LAYER_GROUND);
    }
}
