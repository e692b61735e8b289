namespace Game.Testing;

/// <summary>What the game shows must be what the account holds: reading it again may change no number.</summary>
public static class AccountAgrees
{
    const int PiecesOfAHeart = 4;

    public static void Check(CareerTry game)
    {
        game.Settle();
        var (shown, energy) = (Numbers(), PlayerMNG.Instance.getEnergyPieces());
        var player = PlayerMNG.Instance;
        player.FetchCurrencyStatus();
        player.FetchEnergyStatus();
        player.FetchUserReadOnlyData(null, syncRelations: true);
        player.FetchUserInventory(null, notifyGui: true);
        game.Settle();
        var differences = shown.Zip(Numbers()).Where(pair => pair.First != pair.Second).Select(pair => $"{pair.First}, then {pair.Second}").ToList();
        // A heart may have come back in between.
        if (player.getEnergyPieces() - energy is < 0 or > PiecesOfAHeart)
            differences.Add($"energy {energy}, then {player.getEnergyPieces()}");
        if (differences.Count > 0) throw new InvalidOperationException($"the game and the account differ: {string.Join("; ", differences)}");
    }

    static List<string> Numbers()
    {
        var (player, relations) = (PlayerMNG.Instance, RelacionesMNG.Instance);
        string[] people =
        [
            RelacionesMNG.COACH, RelacionesMNG.TEAM, RelacionesMNG.FANS, RelacionesMNG.GIRLFRIEND, RelacionesMNG.SPONSORS,
            RelacionesMNG.NAT_COACH, RelacionesMNG.NAT_TEAM, RelacionesMNG.NAT_FANS,
        ];
        var cards = InventoryManager.Instance.PlayerCards.Values.OrderBy(card => card.ID, StringComparer.Ordinal);
        return
        [
            $"coins {player.getCoins}", $"gems {player.Gems}", $"level {player.Level} with {player.CurExp}", $"ELO {player.Elo}",
            string.Join(" ", cards.Select(card => $"{card.ID} {card.CurrentLevel}/{card.CurrentCards}")),
            .. people.Select(key => $"{key} {relations.getValue(key):0.#}"),
        ];
    }
}
