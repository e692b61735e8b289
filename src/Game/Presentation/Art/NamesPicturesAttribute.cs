namespace Game.Presentation;

/// <summary>Marks a static method that gives pictures further names, with <see cref="Picture.AddName"/>.</summary>
public sealed class NamesPicturesAttribute : FoundAttribute;
