namespace Game.Match.Flow;

/// <summary>Trying a failed play again: each try costs more, and is a little easier.</summary>
public sealed partial class MatchMNG
{
    const int RetriesBeforeEasy = 3;

    /// <summary>In this play.</summary>
    int m_retryCount;
    int m_lastRetryCost;

    /// <summary>Whether the next retry may cost nothing.</summary>
    public bool AllowFree { get; set; } = true;

    /// <summary>Real seconds for which a retry is offered. A beginner gets more time to make up his mind.</summary>
    public float ReplayTime
    {
        get
        {
            var seconds = SCPublicParams.Instance.REPLAY_TIME;
            if (MatchINFO.EloGained > ZVValues.BEGINER_PLAYER_ELO) return seconds;
            return seconds * (MatchINFO.EloGained < ZVValues.BEGINER_PLAYER_ELO / 2f ? 2 : 1.5f);
        }
    }

    /// <summary>In gems: 1, 3, 5 and so on within one play.</summary>
    public int RetryCost()
    {
        var isPractice = DevelopmentINIT || TutorialManager.Instance.PlayingTutorial;
        var isFree = AllowFree && (isPractice || RemoteConfigs.free_retry > Dice.Fraction());
        return m_lastRetryCost = isFree ? 0 : 2 * m_retryCount + 1;
    }

    void OnRetryOk()
    {
        if (m_lastRetryCost > 0)
            Analytics?.SpendVirtualCurrency(AnalyticsMNG.VirtualCurrency.Gems, m_lastRetryCost, AnalyticsMNG.ItemNames.Retry);
        AllowFree = true;
        m_retryCount++;
        if (!Pitch.WasShotAllowed || Pitch.Difficulty <= SCSequenceDifficulty.EASY) return;
        if (Pitch.Difficulty > SCSequenceDifficulty.NORMAL) Pitch.Difficulty--;
        else if (m_retryCount >= RetriesBeforeEasy) Pitch.Difficulty = SCSequenceDifficulty.EASY;
    }
}
