namespace Game.Testing;

/// <summary>What the game shows must be what the account holds.</summary>
public static class AccountAgrees
{
    const int PiecesOfAHeart = 4;

    public static void Check(CareerTry game)
    {
        game.Settle();
        var (shown, rating) = (Holdings.OfGame(), PlayerMNG.Instance.Elo);
        var held = Holdings.OfAccount(game.Service) ?? throw new InvalidOperationException("the account cannot be read");
        List<string> differences =
        [
            .. from entry in held.Since(shown)
               // The account gives a heart back, and ends a training, a few seconds before the game's countdown does.
               where entry is not ({ Kind: Holding.Kinds.Energy }, > 0 and <= PiecesOfAHeart) and not ({ Kind: Holding.Kinds.Skill }, 1)
               select $"{entry.What} {shown.GetValueOrDefault(entry.What)} against {held.GetValueOrDefault(entry.What)}",
        ];
        PlayerMNG.Instance.FetchELO();
        game.Settle();
        if (PlayerMNG.Instance.Elo != rating) differences.Add($"ELO {rating} against {PlayerMNG.Instance.Elo}");
        if (differences.Count == 0) return;
        throw new InvalidOperationException($"the game and the account differ: {string.Join("; ", differences)}");
    }
}
