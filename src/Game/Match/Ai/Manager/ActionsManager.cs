namespace Game.Match.Ai;

/// <summary>Knows all action and control points of the play, and finds the next one on somebody's way.</summary>
public sealed class ActionsManager : Component, ISingle
{
    public enum IAAreaType { ACTION_POINT = 0, CONTROL_POINT = 1 }

    BoxCollider[] m_actionPoints = [], m_controlPoints = [];

    public void Init()
    {
        m_actionPoints = BoxesOf<ActionPoint>();
        m_controlPoints = BoxesOf<ControlPoint>();
    }

    static BoxCollider[] BoxesOf<T>() where T : Component =>
        [.. Scenes.Root.All<T>().Where(point => point.Object.ActiveInHierarchy).Select(point => point.Get<BoxCollider>())];

    /// <summary>Set pieces do not count. If the play has no other action point, the result has no collider.</summary>
    public NextPointData? FindClosestActionPoint(Vector3 position) => FindClosest(m_actionPoints, position, IAAreaType.ACTION_POINT);

    public NextPointData? FindClosestControlPoint(Vector3 position) => FindClosest(m_controlPoints, position, IAAreaType.CONTROL_POINT);

    /// <summary>The closest of those ahead. Only when none is ahead the closest of all.</summary>
    static NextPointData? FindClosest(BoxCollider[] boxes, Vector3 position, IAAreaType type)
    {
        if (boxes.Length == 0) return null;
        var found = new NextPointData { ColliderType = type };
        var best = (IsBehind: true, Distance: float.PositiveInfinity);
        foreach (var box in boxes)
        {
            if (box.GetOrNone<ActionPoint>() is { IsSpecialShoot: true }) continue;
            var entry = box.Bounds.ClosestPoint(position);
            var rank = (IsBehind: entry.Z < position.Z, Distance: Vector3.Distance(position, entry));
            if (rank.CompareTo(best) >= 0) continue;
            best = rank;
            found.NextPointCollider = box;
            found.ClosestPointOnBounds = entry;
        }
        return found;
    }

    /// <summary>
    /// The nearer of the closest action point and the closest control point. One that lies behind him gives way to the other.
    /// </summary>
    public NextPointData FindClosestPoint(Vector3 position)
    {
        var action = FindClosestActionPoint(position) is { NextPointCollider: not null } found ? found : null;
        var control = FindClosestControlPoint(position);
        if (action is null || control is null) return action ?? control ?? new();
        if (action.ClosestPointOnBounds.Z < position.Z) return control;
        if (control.ClosestPointOnBounds.Z < position.Z) return action;
        return Vector3.Distance(position, action.ClosestPointOnBounds) < Vector3.Distance(position, control.ClosestPointOnBounds)
            ? action
            : control;
    }

    public ActionPoint? FindActionPointWhichContainsPoint(Vector3 point) => Containing(m_actionPoints, point)?.Get<ActionPoint>();
    public ControlPoint? FindControlPointWhichContainsPoint(Vector3 point) => Containing(m_controlPoints, point)?.Get<ControlPoint>();
    static BoxCollider? Containing(BoxCollider[] boxes, Vector3 point) =>
        Array.Find(boxes, box => box.Bounds.Contains(point with { Y = 0 }));

    public ActionPoint? GetActionPointById(int id) =>
        Array.Find(m_actionPoints, box => box.Get<ActionPoint>().Id == id)?.Get<ActionPoint>();
}
