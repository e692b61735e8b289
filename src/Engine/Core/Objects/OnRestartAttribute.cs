namespace Engine;

/// <summary>
/// Marks a static method that puts a class's static fields back to their first values. It runs at every fresh start of the game.
/// </summary>
public sealed class OnRestartAttribute : FoundAttribute;
