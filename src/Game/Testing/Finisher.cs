namespace Game.Testing;

/// <summary>How well a player shoots. Those that have names are the measure of the game's difficulty.</summary>
/// <param name="WildShare">Of all his swipes, these go anywhere.</param>
/// <param name="Scatter">Metres by which he misses what he aims at, at most.</param>
public sealed record Finisher(string Name, ShotHabit Shots, float WildShare, float Scatter)
{
    /// <summary>The best first.</summary>
    public static IReadOnlyList<Finisher> All { get; } =
    [
        new("sharp", ShotHabit.Edge, 0, 0.25f),
        new("perfect", ShotHabit.Corner, 0, 0.4f),
        new("good", ShotHabit.Corner, 0.1f, 0.7f),
        new("average", ShotHabit.Post, 0.05f, 0.5f),
        new("struggling", ShotHabit.Anywhere, 0.35f, 1.5f),
    ];

    public static Finisher Named(string name) => All.FirstOrDefault(one => one.Name == name)
        ?? throw ContentException.Unknown("finisher", name, All.Select(one => one.Name));
}
