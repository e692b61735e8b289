namespace Game.Match.Ai;

/// <summary>A team-mate and the place in the open that he runs to.</summary>
public sealed record DesmarkingNode(Agent DesmarkAgent, SceneObject DesmarkObject);
