namespace Game.Match.Core;

/// <summary>The footballer of a career, whom its player steers.</summary>
/// <param name="Look">None if nobody has told it.</param>
public sealed record SteeredFootballer(string Name, int Number, AgentStyleAndColor? Look, CardBase? Boots);
