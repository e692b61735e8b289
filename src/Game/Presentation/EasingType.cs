namespace Game.Presentation;

/// <summary>How a value runs from one end to the other. With Custom and CustomAxis the caller reads curves of its own.</summary>
public enum EasingType { Linear, SinInOut, SinIn, SinOut, Quadratic, Cubic, Custom, CustomAxis }
