namespace Engine.Animation;

/// <summary>What meets the ball.</summary>
public enum BodyPart { None, Left, Right, Thigh, Chest, Head, Hands, Hand }
