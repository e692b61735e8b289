namespace Game.Testing;

/// <summary>One number of the player's that both the game and his account keep.</summary>
/// <param name="Name">Of the card, the skill or the relationship.</param>
readonly record struct Holding(Holding.Kinds Kind, string Name = "")
{
    public enum Kinds { Coins, Gems, Energy, Experience, CardCopies, CardLevel, Skill, Relationship }

    public override string ToString() => $"{Kind} {Name}".TrimEnd();
}
