namespace Forge.Motion;

/// <summary>One picture of a sheet: a body on the pitch, seen from a side.</summary>
/// <param name="Bones">in the world</param>
/// <param name="ViewFrom">degrees to the right of the z axis at which the camera stands</param>
sealed record Snapshot(Matrix4x4[] Bones, Vector3? Ball, float ViewFrom, string Caption);
