namespace Game.Match.Flow;

/// <summary>Which tactic cards have won their duel. It is decided before the kick-off, and shown with the plays that come of it.</summary>
readonly record struct TacticCardOutcome(
    bool m_showPlayerAttackTacticSuccess, bool m_ShowRivalDefenseTacticSuccess,
    bool m_showPlayerDefenseTacticSucces, bool m_showRivalAttackTacticSuccess)
{
    /// <summary>How likely a duel takes place, in percent for each point of the player's card.</summary>
    const float DuelPercentForPower = 1.33f;

    public static TacticCardOutcome Draw()
    {
        var cards = InventoryManager.Instance;

        var attack = cards.GetAttackTacticTotalPower();
        var attacks = ComesToDuel(attack);
        var advantage = Tactics.Multiplier(cards.EquippedAttackTacticID, MatchINFO.RivalDefenseTacticID);
        var breaksThrough = attack * advantage > MatchINFO.RivalDefense;

        var defense = cards.GetDefenseTacticTotalPower();
        var defends = ComesToDuel(defense);
        var holds = defense >= MatchINFO.RivalAttack * Tactics.Multiplier(MatchINFO.RivalAttackTacticID, cards.EquippedDefenseTacticID);

        return new(
            m_showPlayerAttackTacticSuccess: attacks && breaksThrough && cards.EquippedAttackTactic is not null,
            m_ShowRivalDefenseTacticSuccess: attacks && !breaksThrough && MatchINFO.enemyDefenseTacticData is not null,
            m_showPlayerDefenseTacticSucces: defends && holds && cards.EquippedDefenseTactic is not null,
            m_showRivalAttackTacticSuccess: defends && !holds && MatchINFO.enemyAttackTacticData is not null);
    }

    /// <summary>The goals that the player's cards add to his side, and take from the rival: none or one each.</summary>
    public (int ExtraGoal, int SavedGoal) GetTacticGoalChanges() =>
        (m_showPlayerAttackTacticSuccess ? 1 : 0, m_showPlayerDefenseTacticSucces ? 1 : 0);

    static bool ComesToDuel(int power) => power * DuelPercentForPower >= Dice.Whole(0, 100);
}
