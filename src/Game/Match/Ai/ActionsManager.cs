namespace Game.Match.Ai;

/// <summary>Knows all action and control points of the play, and finds the next one on somebody's way.</summary>
public sealed class ActionsManager : Component, ISingle
{
    public enum IAAreaType { ACTION_POINT = 0, CONTROL_POINT = 1 }

    public void Init() { }
    public NextPointData? FindClosestActionPoint(Vector3 position) => null;
    public NextPointData? FindClosestControlPoint(Vector3 position) => null;
    public NextPointData FindClosestPoint(Vector3 position) => new();
    public ActionPoint? FindActionPointWhichContainsPoint(Vector3 point) => null;
    public ControlPoint? FindControlPointWhichContainsPoint(Vector3 point) => null;
    public ActionPoint? GetActionPointById(int id) => null;
}
