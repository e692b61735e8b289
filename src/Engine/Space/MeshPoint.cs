namespace Engine.Space;

/// <summary>One point of a mesh that is being built. What its spot, colour and normal mean is up to the shader.</summary>
public readonly record struct MeshPoint(Vector3 Place, Vector2 Spot, SKColor Color, Vector3 Normal = default);
