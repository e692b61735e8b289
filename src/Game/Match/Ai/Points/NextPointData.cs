namespace Game.Match.Ai;

/// <summary>The next action or control point on somebody's way.</summary>
public sealed class NextPointData
{
    /// <summary>The point's box, or none.</summary>
    public BoxCollider? NextPointCollider { get; set; }
    /// <summary>Where he would enter it.</summary>
    public Vector3 ClosestPointOnBounds { get; set; }
    public ActionsManager.IAAreaType ColliderType { get; set; }
    public bool IsActionPoint => ColliderType == ActionsManager.IAAreaType.ACTION_POINT;
    public bool IsControlPoint => ColliderType == ActionsManager.IAAreaType.CONTROL_POINT;
    public ActionPoint? ActionPoint => NextPointCollider?.GetOrNone<ActionPoint>();
    public ControlPoint? ControlPoint => NextPointCollider?.GetOrNone<ControlPoint>();

    public override string ToString() =>
        $"NextPointCollider: {NextPointCollider} ClosestPointOnBounds: {ClosestPointOnBounds} ColliderType:{ColliderType}";
}
