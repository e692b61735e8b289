namespace Game.Testing;

/// <summary>What a restart must not take from the player, and where in his career he stands.</summary>
sealed record Possessions(int Season, bool IsSeasonOver, Dictionary<string, double> Amounts)
{
    /// <summary>None before the career is loaded, and in the tutorial, which goes back to the start of its step.</summary>
    public static Possessions? OrNone()
    {
        if (ZVGameManager.InstanceOrNone is not { IsCareerLoaded: true } || TutorialManager.Instance.CurrentStep != TutorialSteps.Finished)
            return null;
        var (player, season) = (PlayerMNG.Instance, Life.Season);
        var amounts = new Dictionary<string, double>
        {
            ["coins"] = player.getCoins,
            ["gems"] = player.Gems,
            ["level"] = player.Level + Math.Round(player.CurExp / (player.MaxExp + 1.0), 4),
            ["skills"] = Math.Round(SkillsMNG.Instance.PlayerSkillsSum, 2),
        };
        foreach (var card in InventoryManager.Instance.PlayerCards.Values) amounts[card.ID] = card.CurrentLevel + card.CurrentCards / 1e4;
        foreach (var item in ShopMNG.Instance.GetLuxury().Values.Where(LuxuryPanelGUI.OwnedLuxury)) amounts[item.Name] = 1;
        return new(season.AñoActual, season.TemporadaJugadorFinalizada, amounts);
    }

    public Possessions Least(Possessions other) => this with
    {
        Amounts = Amounts.ToDictionary(pair => pair.Key, pair => Math.Min(pair.Value, other.Amounts.GetValueOrDefault(pair.Key))),
    };

    static bool IsMoney(string name) => name is "coins" or "gems";

    public void MustHold(Possessions before)
    {
        // A purchase may be on the account before the screen shows it, or the other way round: money for goods is no loss.
        var gains = Amounts.Where(pair => pair.Value > before.Amounts.GetValueOrDefault(pair.Key)).Select(pair => pair.Key).ToList();
        List<string> losses =
        [
            .. from pair in before.Amounts
               let now = Amounts.GetValueOrDefault(pair.Key)
               where now < pair.Value && !gains.Exists(gain => IsMoney(gain) != IsMoney(pair.Key))
               select $"{pair.Key} {pair.Value}, then {now}",
        ];
        if (Season != before.Season + (before.IsSeasonOver ? 1 : 0))
            losses.Add($"season {before.Season}{(before.IsSeasonOver ? " at its end" : "")}, then {Season}");
        if (losses.Count > 0) throw new InvalidOperationException($"a restart has changed the career: {string.Join("; ", losses)}");
    }
}
