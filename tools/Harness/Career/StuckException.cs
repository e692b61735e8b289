using Engine.Testing;

namespace Game.Testing;

/// <summary>The tireless player cannot go on.</summary>
public sealed class StuckException(string why) : Exception($"{why}. Shown: {Sight.Describe()}");
