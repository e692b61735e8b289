namespace Game.Testing;

/// <summary>
/// The game counts a gain or a cost on its own side first, and then books it. So the account must not gain more of anything than the
/// game has gained, nor pay more than the game has paid. The two totals alone would not tell, for the game takes over what it reads.
/// </summary>
sealed class TurnoverAudit
{
    /// <summary>Relationships are fractions.</summary>
    const double Rounding = 0.01;

    /// <summary>Here the account gives first, and the game only reads what it has got. The account's own state allows each once.</summary>
    static readonly string[] giftsOfTheAccount =
    [
        "OpenBox", "OpenBoxSlot", "OpenFreeBox", "OpenGoalsBox", "ConsumeCardsFromChest", "FinishChallenge", "GrantOwedExperience",
        // A house brings the next heart nearer, and so may bring it at once.
        "BuyLuxury",
    ];

    /// <summary>The account books these when their screen opens, the game later in its course. A restart may come in between.</summary>
    static readonly string[] bookedBeforeTheShow = ["SocialMinigameStarted", "UpgradeCard"];

    /// <summary>Gains and costs are summed apart, the costs under false.</summary>
    readonly Dictionary<(Holding What, bool IsGain), double> counted = [];
    readonly List<(Holding What, double Change, string Function)> booked = [];
    Holdings lastLook = Holdings.OfGame();
    PlayerMNG player = PlayerMNG.Instance;
    /// <summary>
    /// While the guide teaches, the bar is as full as her lesson expects. So a gain may find no room in the game, and after a restart
    /// the bar begins with what the account has taken meanwhile.
    /// </summary>
    bool wasEnergyStaged;
    bool isGameReading, wasRestarted;

    /// <summary>What has changed in the game since the last look is its own doing.</summary>
    public void LookAtGame() => Look(isOwnDoing: true);

    /// <summary>In the tutorial the guide may give energy back in the same frame in which it was spent.</summary>
    public void NoteEnergy() => Look(isOwnDoing: !isGameReading);

    /// <summary>What changes in the game while it takes in an answer is not its own doing.</summary>
    public void LetGameRead(Action read)
    {
        Look(isOwnDoing: true);
        isGameReading = true;
        read();
        isGameReading = false;
        Look(isOwnDoing: false);
    }

    void Look(bool isOwnDoing)
    {
        if (PlayerMNG.InstanceOrNone is not { } present) return;
        wasEnergyStaged |= TutorialManager.Instance.PlayingTutorial;
        var now = Holdings.OfGame();
        // After a restart there is another player object, which begins with nothing.
        if (isOwnDoing && present == player)
            foreach (var (what, change) in now.Since(lastLook))
                counted[(what, change > 0)] = counted.GetValueOrDefault((what, change > 0)) + change;
        wasRestarted |= present != player;
        (lastLook, player) = (now, present);
    }

    public void NoteBooked(string function, IEnumerable<(Holding What, double Change)> changes) =>
        booked.AddRange(
            from entry in changes
            where entry.Change < 0 || !giftsOfTheAccount.Contains(function)
            select (entry.What, entry.Change, function));

    public IEnumerable<string> Complaints() =>
        from entry in booked
        where entry.What.Kind != Holding.Kinds.Energy || !wasEnergyStaged || (entry.Change < 0 && !wasRestarted)
        where !bookedBeforeTheShow.Contains(entry.Function) || !wasRestarted
        group entry by (entry.What, IsGain: entry.Change > 0) into entries
        let ofGame = counted.GetValueOrDefault(entries.Key)
        where Math.Abs(entries.Sum(entry => entry.Change)) > Math.Abs(ofGame) + Rounding
        select $"booked twice: {entries.Key.What} changed by {ofGame} in the game, and on the account by "
            + string.Join(", ", entries.Select(entry => $"{entry.Change} ({entry.Function})"));
}
