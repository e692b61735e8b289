namespace Game.Match.Flow;

/// <summary>The duel of the tactic cards, fought before the kick-off and shown with the plays that come of it.</summary>
public sealed partial class MatchMNG
{
    /// <summary>How likely a duel takes place, in percent for each point of the player's card.</summary>
    const float DuelPercentForPower = 1.33f;

    bool m_showPlayerAttackTacticSuccess, m_ShowRivalDefenseTacticSuccess;
    bool m_showPlayerDefenseTacticSucces, m_showRivalAttackTacticSuccess;

    public bool PlayerAttackTacticSuccess() => m_showPlayerAttackTacticSuccess;
    public bool RivalDefenseTacticSuccess() => m_ShowRivalDefenseTacticSuccess;

    /// <summary>The goals that the player's cards add to his side, and take from the rival: none or one each.</summary>
    (int ExtraGoal, int SavedGoal) GetTacticGoalChanges()
    {
        var cards = InventoryManager.Instance;

        var attack = cards.GetAttackTacticTotalPower();
        var attacks = ComesToDuel(attack);
        var advantage = Tactics.Multiplier(cards.EquippedAttackTacticID, MatchINFO.RivalDefenseTacticID);
        var breaksThrough = attack * advantage > MatchINFO.RivalDefense;
        m_showPlayerAttackTacticSuccess = attacks && breaksThrough && cards.EquippedAttackTactic is not null;
        m_ShowRivalDefenseTacticSuccess = attacks && !breaksThrough && MatchINFO.enemyDefenseTacticData is not null;

        var defense = cards.GetDefenseTacticTotalPower();
        var defends = ComesToDuel(defense);
        var holds = defense >= MatchINFO.RivalAttack * Tactics.Multiplier(MatchINFO.RivalAttackTacticID, cards.EquippedDefenseTacticID);
        m_showPlayerDefenseTacticSucces = defends && holds && cards.EquippedDefenseTactic is not null;
        m_showRivalAttackTacticSuccess = defends && !holds && MatchINFO.enemyAttackTacticData is not null;

        return (m_showPlayerAttackTacticSuccess ? 1 : 0, m_showPlayerDefenseTacticSucces ? 1 : 0);
    }

    static bool ComesToDuel(int power) => power * DuelPercentForPower >= Dice.Whole(0, 100);
}
