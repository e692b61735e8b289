namespace Game.Characters;

/// <summary>Marks the place in a scene where pictures of characters are taken.</summary>
public sealed class PhotoStudio : Component, ISingle
{
    public Template? Model;
}
