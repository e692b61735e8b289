using BackEnd;
using static Game.Career.Player.RelacionesMNG;
using static Game.Testing.Holding.Kinds;

namespace Game.Testing;

/// <summary>The player's numbers at one moment, as the game has them or as his account has them.</summary>
sealed class Holdings : Dictionary<Holding, double>
{
    static readonly string[] relationships = [COACH, TEAM, FANS, GIRLFRIEND, SPONSORS, NAT_COACH, NAT_TEAM, NAT_FANS];

    Holdings(int coins, int gems, int energy, int level, int experience)
    {
        (this[new(Coins)], this[new(Gems)], this[new(Holding.Kinds.Energy)]) = (coins, gems, energy);
        // By the account's table: the game has another until it has read the title data.
        this[new(Experience)] = Enumerable.Range(1, level - 1).Sum(BackEnd.Career.ExperienceOf) + experience;
    }

    /// <summary>Those that the account would open for him now.</summary>
    public int Boxes { get; private init; }

    public static Holdings OfGame()
    {
        var (player, skills) = (PlayerMNG.Instance, SkillsMNG.Instance);
        var holdings = new Holdings(player.getCoins, player.Gems, player.getEnergyPieces(), player.Level, player.CurExp)
        {
            [new(Skill, nameof(skills.Power))] = skills.Power,
            [new(Skill, nameof(skills.Technique))] = skills.Technique,
            [new(Skill, nameof(skills.FreeKicks))] = skills.FreeKicks,
            [new(Skill, nameof(skills.Speed))] = skills.Speed,
            [new(Skill, nameof(skills.Fight))] = skills.Fight,
        };
        foreach (var card in InventoryManager.Instance.PlayerCards.Values) holdings.AddCard(card.ID, card.CurrentLevel, card.CurrentCards);
        foreach (var key in relationships) holdings[new(Relationship, key)] = RelacionesMNG.Instance.getValue(key);
        return holdings;
    }

    /// <summary>None while nobody is logged in.</summary>
    public static Holdings? OfAccount(AccountService service)
    {
        if (service.Peek() is not { } account) return null;
        var (wallet, career) = (account.Wallet, account.Career);
        var holdings = new Holdings(wallet.Coins, wallet.Gems, account.Energy.Pieces, career.Level, career.Experience)
        {
            Boxes = BoxesOf(account),
        };
        foreach (var (id, card) in account.Collection.Cards) holdings.AddCard(id, card.Level, card.Copies);
        foreach (var (name, skill) in account.Training.Skills) holdings[new(Skill, name)] = skill.Level;
        foreach (var key in relationships) holdings[new(Relationship, key)] = account.Relations.Values[InternalIdToPlayfabId(key)];
        return holdings;
    }

    static int BoxesOf(Account account)
    {
        var rewards = account.Rewards;
        var isGoalsBoxDue = account.IsOver(rewards.NextGoals) && rewards.Goals >= RewardBoxes.GoalsNeeded;
        return account.Slots.Slots.Count(slot => slot is not null) + account.Shop.PaidBoxes.Count
            + (account.IsOver(rewards.NextFree) ? 1 : 0) + (isGoalsBoxDue ? 1 : 0);
    }

    void AddCard(string id, int level, int copies) => (this[new(CardLevel, id)], this[new(CardCopies, id)]) = (level, copies);

    /// <summary>What is different from before, and by how much.</summary>
    public IEnumerable<(Holding What, double Change)> Since(Holdings before) =>
        Keys.Union(before.Keys).Select(what => (what, Change: this.GetValueOrDefault(what) - before.GetValueOrDefault(what)))
            .Where(entry => entry.Change != 0);
}
