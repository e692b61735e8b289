namespace Engine.Animation;

/// <summary>A value by which game code steers a machine, or reads what a clip tells it. A course is the angle of two others.</summary>
sealed record MachineParameter(string Name, ParameterKind Kind, float Rest, int X = 0, int Z = 0);
