namespace Game.Match.Ai;

/// <summary>Says which layers of the match do not bump into each other.</summary>
public sealed class MatchLayers : Component
{
    protected override void Created()
    {
        // The ball passes through footballers: how they play it is decided, not left to chance. Only a wall stops it.
        PhysicsLayers.KeepApart(TAGS.LAYER_BALL, TAGS.LAYER_AGENT);
        // What fingers touch is there for rays alone.
        foreach (var touched in new[] { TAGS.LAYER_TOUCH_SWIPE, TAGS.LAYER_TOUCH_INIT, TAGS.LAYER_GOALKEEPER_PLANE })
            foreach (var other in new[] { TAGS.LAYER_BALL, TAGS.LAYER_AGENT, TAGS.LAYER_INTERACT_BALL, TAGS.LAYER_GOALKEEPER }) PhysicsLayers.KeepApart(touched, other);
        // Footballers stand on the grass without weight.
        PhysicsLayers.KeepApart(TAGS.LAYER_AGENT, TAGS.LAYER_GROUND);
        PhysicsLayers.KeepApart(TAGS.LAYER_INTERACT_BALL, TAGS.LAYER_GROUND);
    }
}
