namespace Game.Match.Flow;

/// <summary>For authors: ends the prepared match without playing it.</summary>
public static partial class MatchINFO
{
    public static void QA_SkipMatch(bool win)
    {
        if (win) PlayerGoals = 1;
        PlayerAssists = 1;
        PlayerScore = win ? 9 : 5;
        Skip(win ? new(2, 1) : new(1, 2));
    }

    public static void QA_SkipDraw()
    {
        PlayerGoals = PlayerAssists = 1;
        PlayerScore = 7;
        Skip(new(2, 2));
    }

    public static void QA_Skip(int playerSideGoals, int rivalGoals)
    {
        PlayerGoals = Dice.Whole(0, playerSideGoals);
        PlayerAssists = Dice.Whole(0, playerSideGoals - PlayerGoals);
        Skip(new(playerSideGoals, rivalGoals));
    }

    static void Skip(Goals goals)
    {
        Result = goals.ToResult(IsPlayerLocal);
        QA_Skip();
    }

    public static void QA_Skip()
    {
        SetMatchResult();
        UpdateRelationshipsAfterMatch(PlayerScore, PlayerGoals, PlayerAssists);
    }

    public static void QA_UpdateToPlayfab(Action<ZVMatchResult> callback, bool consumeEnergy)
    {
        var goals = Goals.Of(new(Encuentro!.GolesLocal, Encuentro.GolesVisitante), IsPlayerLocal);
        PlayfabManager.Instance.OnMatchSimulated(
            PlayerGoals, PlayerAssists, goals.Rival, goals.Own, PlayerGoalsOportunities, PlayerELO, RivalELO, consumeEnergy, callback);
    }

    public static void QA_UpdateToPlayfabNoEnergy(Action<ZVMatchResult> callback) => QA_UpdateToPlayfab(callback, consumeEnergy: false);
}
