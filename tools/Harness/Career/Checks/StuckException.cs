using Engine.Testing;

namespace Game.Testing;

/// <summary>The tireless player cannot go on.</summary>
public sealed class StuckException(string why)
    : Exception($"{why}. Scenes: {string.Join(", ", Scenes.Loaded.Select(scene => scene.Title))}. Shown: {Sight.Describe()}");
