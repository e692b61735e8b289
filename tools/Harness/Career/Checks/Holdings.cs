using System.Text.Json;
using BackEnd;
using static Game.Career.Player.RelacionesMNG;
using static Game.Testing.Holding.Kinds;

namespace Game.Testing;

/// <summary>The player's numbers at one moment, as the game has them or as his account has them.</summary>
sealed class Holdings : Dictionary<Holding, double>
{
    static readonly string[] relationships = [COACH, TEAM, FANS, GIRLFRIEND, SPONSORS, NAT_COACH, NAT_TEAM, NAT_FANS];
    static readonly JsonSerializerOptions numbersAsTexts = new(JsonSerializerDefaults.Web);

    Holdings(int coins, int gems, int energy, int level, int experience)
    {
        (this[new(Coins)], this[new(Gems)], this[new(Energy)]) = (coins, gems, energy);
        this[new(Experience)] = ZVValues.EXP_PER_LEVEL.Take(level - 1).Sum() + experience;
    }

    public static Holdings OfGame()
    {
        var player = PlayerMNG.Instance;
        var holdings = new Holdings(player.getCoins, player.Gems, player.getEnergyPieces(), player.Level, player.CurExp);
        foreach (var card in InventoryManager.Instance.PlayerCards.Values) holdings.AddCard(card.ID, card.CurrentLevel, card.CurrentCards);
        foreach (var key in relationships) holdings[new(Relationship, key)] = RelacionesMNG.Instance.getValue(key);
        return holdings;
    }

    /// <summary>None while the service answers nothing, or nobody is logged in.</summary>
    public static Holdings? OfAccount(AccountService service)
    {
        if (Ask(ServiceOperation.GetReadOnlyData) is not { } data || Ask(ServiceOperation.GetInventory) is not { } wallet
            || Ask(ServiceOperation.Run, """{"Function":"GetPlayerInventory"}""") is not { } inventory) return null;
        var balances = wallet.GetProperty("Balances");
        var holdings = new Holdings(Whole(balances, PlayfabManager.COINS), Whole(balances, PlayfabManager.GEMS),
            Whole(data, "CurEnergyPieces"), Whole(data, "Level"), Whole(data, "CurrentExp"));
        foreach (var card in inventory.GetProperty("Result").Deserialize<ZVInventoryResult>()!.InventoryResult.Where(item => item.IsCard()))
            holdings.AddCard(card.ItemId, card.CustomData!.Level, card.CustomData.Amount);
        var values = JsonElement.Parse(data.GetProperty("Relations").GetString()!);
        foreach (var key in relationships) holdings[new(Relationship, key)] = values.GetProperty(InternalIdToPlayfabId(key)).GetSingle();
        return holdings;

        JsonElement? Ask(string operation, string arguments = "{}") =>
            service.Answer(operation, arguments) is { Succeeded: true } answer ? JsonElement.Parse(answer.Json) : null;

        static int Whole(JsonElement record, string key) => record.GetProperty(key).Deserialize<int>(numbersAsTexts);
    }

    void AddCard(string id, int level, int copies) => (this[new(CardLevel, id)], this[new(CardCopies, id)]) = (level, copies);

    /// <summary>What is different from before, and by how much.</summary>
    public IEnumerable<(Holding What, double Change)> Since(Holdings before) =>
        Keys.Union(before.Keys).Select(what => (what, Change: this.GetValueOrDefault(what) - before.GetValueOrDefault(what)))
            .Where(entry => entry.Change != 0);
}
