using System.Text.Json;

namespace Game.Testing;

/// <summary>What each challenge has cost the tireless player, and what it has given him.</summary>
public sealed class ChallengeBooks
{
    /// <summary>In the shop.</summary>
    const int CoinsOfAGem = 20;

    sealed class Event
    {
        public int Entries, Ends, Wins, Losses;
        /// <summary>Coins and gems, in coins.</summary>
        public double Paid, Earned;
        /// <summary>All that is no money.</summary>
        public List<string> Prizes { get; } = [];

        public override string ToString() =>
            $"{Entries} times entered for {Paid / Math.Max(1, Entries):0} coins, {Wins} of {Wins + Losses} matches won, "
            + $"{Earned / Math.Max(1, Ends):0} coins on average, prizes: {string.Join(", ", Prizes.DefaultIfEmpty("none"))}";
    }

    readonly SortedDictionary<string, Event> events = new(StringComparer.Ordinal);

    /// <summary>One for each event that he was in.</summary>
    public IEnumerable<string> Lines => events.Select(entry => $"{entry.Key} {entry.Value}");

    /// <summary>Hears of every booking, before the game knows that it has succeeded.</summary>
    internal void Note(string function, JsonElement arguments, List<(Holding What, double Change)> changes)
    {
        if (function is not ("EnterChallenge" or "FinishChallenge")) return;
        var id = arguments.GetProperty("Id").GetString()!;
        if (!events.TryGetValue(id, out var entry)) events[id] = entry = new();
        var coins = changes.Sum(booked => booked.Change * CoinsIn(booked.What));
        if (function == "EnterChallenge")
        {
            entry.Entries++;
            entry.Paid -= coins;
            return;
        }
        entry.Ends++;
        entry.Earned += coins;
        entry.Prizes.AddRange(
            from gift in arguments.GetProperty("Gifts").EnumerateArray()
            let text = gift.GetString()!
            where !text.StartsWith("Coins", StringComparison.Ordinal) && !text.StartsWith("Gems", StringComparison.Ordinal)
            select text);
        if (ChallengeMNG.Instance.ChallengeInfoState.CurrentChallengePlayerData is not { } record) return;
        entry.Wins += record.NumVictoriesPlayer;
        entry.Losses += record.NumLosesPlayer;
    }

    static int CoinsIn(Holding what) => what.Kind switch
    {
        Holding.Kinds.Coins => 1,
        Holding.Kinds.Gems => CoinsOfAGem,
        _ => 0,
    };
}
