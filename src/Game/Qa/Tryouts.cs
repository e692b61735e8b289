namespace Game.Qa;

/// <summary>What the start list offers: content/tuning/Tryouts.json.</summary>
/// <param name="Match">The scene behind the big button.</param>
public sealed record Tryouts(string Match, IReadOnlyList<Tryouts.Entry> Others)
{
    /// <param name="Title">A text's key, as is the note.</param>
    /// <param name="Picture">An icon of the theme or a painter's words.</param>
    public sealed record Entry(string Scene, string Title, string Note, string Picture);

    public static Tryouts All => Tuning.Load<Tryouts>(nameof(Tryouts));
}
