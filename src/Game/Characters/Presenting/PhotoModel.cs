namespace Game.Characters;

/// <summary>Marks a character who stands for a picture.</summary>
public sealed class PhotoModel : Component;
