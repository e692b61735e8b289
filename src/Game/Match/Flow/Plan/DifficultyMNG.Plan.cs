using static Game.Match.Flow.FixtureScore;

namespace Game.Match.Flow;

/// <summary>The score that the player's next match is meant to have. His plays decide what becomes of it.</summary>
public sealed partial class DifficultyMNG
{
    /// <summary>In the comparison with the rival the player counts for this much, and his team for the rest.</summary>
    const float PlayersWeight = 0.75f;
    /// <summary>Chances of victory in percent. Only between these two can luck turn a match.</summary>
    const float LuckFrom = 40, LuckTo = 60;
    /// <summary>Bad luck spares a player until he has gained this much ELO.</summary>
    const int EloBeforeBadLuck = 400;
    const float LuckOnlyDrawsPercent = 33;
    /// <summary>What is left of the frustration after it has changed a score.</summary>
    const float FrustrationLeft = 0.75f;

    static readonly CardSkills[] matchSkills =
        [CardSkills.Power, CardSkills.Technique, CardSkills.FreeKicks, CardSkills.Speed, CardSkills.Fight];

    /// <summary>How many results against the odds were planned one after the other.</summary>
    int outStadisticInRow;
    /// <summary>The mean of the player's skills, with his cards.</summary>
    float player_equip;
    float goal_dif;

    /// <summary>The chance of victory is multiplied by (2 - this), so 1 changes nothing.</summary>
    public float DifficultyGlobal { get; set; } = 1;
    public int OutStadisticsMatchInRow { get; set; } = 2;
    /// <summary>Goals that every plan adds to the player's side: he will miss some.</summary>
    public int PlayerGoalsOffset { get; set; } = 1;
    public float equip_offset { get; set; }
    public float training_offset { get; set; }
    /// <summary>The player's chance of victory in the last plan, in percent. It can lie outside 0 to 100.</summary>
    public float PlayerWinProbability { get; private set; } = 50;

    /// <summary>The goals of the home side and of the away side. In a challenge the player's side comes first.</summary>
    public int[] CalculateResult()
    {
        CalculateGoalDiff();
        Debugger.Log(LogTag, $"Goal Dif: {goal_dif}");
        var victory = DrawVictory();
        PlayerWinProbability = (GetOverallRatio() * 50 + 50) * (2 - DifficultyGlobal);
        var percent = Math.Clamp(PlayerWinProbability, 0, 100);
        Debugger.Log(LogTag, $"Player Win probability: {percent}%");

        var goals = RollOutcome(percent, victory);
        if (1.25f * goal_dif <= goals.Own + goals.Rival) goals = new(goals.Own - 1, goals.Rival - 1);
        if (RollsDraw(percent)) goals = goals with { Own = goals.Rival };
        goals = goals with { Own = goals.Own + PlayerGoalsOffset };
        goals = WithAGoalForThePlayer(CorrectedByFrustration(goals));

        var isAtHome = ChallengeInfoState.IsInChallengeMatch || NextFixture.PlayerIsLocal();
        Debugger.Log(LogTag, isAtHome ? $"Result : (p){goals.Own}-{goals.Rival}" : $"Result :{goals.Rival}-{goals.Own}(p)");
        return isAtHome ? [goals.Own, goals.Rival] : [goals.Rival, goals.Own];
    }

    public void CalculateGoalDiff()
    {
        var skills = SkillsMNG.Instance;
        var trained = skills.GetFreekicksWithoutItems() + skills.GetPowerWithoutItems() + skills.GetTechniqueWithoutItems()
            + skills.GetSpeedWithoutItems() + skills.GetFightWithoutItems() + training_offset;
        var equipment = matchSkills.Sum(InventoryManager.Instance.GetTotalEquipmentSkill);
        player_equip = (equip_offset + equipment + trained) / matchSkills.Length;
        goal_dif = curveGoalsDiff.At(Math.Abs(GetOverallRatio()));
    }

    /// <summary>From -1 to 1: how much stronger the player and his team are than the rival.</summary>
    public float GetOverallRatio() => GetRatio(player_equip, GetRivalELOSkills()) * PlayersWeight + GetTeamRatio() * (1 - PlayersWeight);

    public float GetTeamRatio()
    {
        var team = NextCompetition.PlayersTeam;
        // A national team has no league to be measured in.
        var measure = Fallbacks.TeamOrPlaceholder(team).GetLeague() ?? NextCompetition;
        return GetRatio(EloHelper.GetTeamELOSkills(team, measure.ID), GetRivalELOSkills());
    }

    /// <summary>The score if the stronger side wins, as that side sees it.</summary>
    Goals DrawVictory()
    {
        var winner = Dice.Whole(1, Round(goal_dif)) + Dice.Whole(1, 3);
        var (win, lose) = Decided(winner, Round(winner - goal_dif));
        Debugger.Log(LogTag, $"Win Goals: {win}");
        Debugger.Log(LogTag, $"Lose Goals: {lose}");
        return new(win, lose);
    }

    Goals RollOutcome(float percent, Goals victory)
    {
        var mayBeLuck = outStadisticInRow < OutStadisticsMatchInRow;
        if (Percent() < percent)
        {
            if (percent >= 50) return AsTheOddsSay(victory);
            return percent >= LuckFrom && mayBeLuck ? Lucky(victory, "GOOD LUCK!!!", "Draw Good Luck!") : Forced(victory.Turned());
        }
        if (percent <= 50) return AsTheOddsSay(victory.Turned());
        var isBadLuck = percent <= LuckTo && mayBeLuck && Player.RealElo > EloBeforeBadLuck;
        return isBadLuck ? Lucky(victory, "BAD LUCK!!!", "Draw Bad Luck!").Turned() : Forced(victory);
    }

    Goals AsTheOddsSay(Goals goals)
    {
        outStadisticInRow = 0;
        return goals;
    }

    Goals Forced(Goals goals)
    {
        Debugger.Log(LogTag, "To much out of statistics, force real result!");
        return AsTheOddsSay(goals);
    }

    /// <summary>The weaker side draws or wins by one goal. The score is as that side sees it.</summary>
    Goals Lucky(Goals victory, string luckLine, string drawLine)
    {
        outStadisticInRow++;
        Debugger.Log(LogTag, luckLine);
        if (Percent() < LuckOnlyDrawsPercent)
        {
            var each = Dice.Whole(1, Round(goal_dif));
            Debugger.Log(LogTag, drawLine);
            return new(each, each);
        }
        var scored = Dice.Whole(1, victory.Own);
        return new(scored, scored - 1);
    }

    static bool RollsDraw(float percent) => percent switch
    {
        >= 45 and <= 55 => RollsBelow(30, "Very similar teams, Draw 30%!"),
        >= 40 and <= 60 => RollsBelow(15, "Similar teams, Draw 15%!"),
        _ => false,
    };

    static bool RollsBelow(float percent, string line)
    {
        if (Percent() >= percent) return false;
        Debugger.Log(LogTag, line);
        return true;
    }

    /// <summary>Changes the plan so that a frustrated player does not lose, and one who has had it too easy does not win.</summary>
    Goals CorrectedByFrustration(Goals goals)
    {
        var level = GetFrustationLevel();
        if (level >= FrustationLevel.VeryHigh && goals.Own <= goals.Rival)
        {
            Relieve("Player Frustation Level is too high, extra goal for player");
            return new(goals.Own + 1, Math.Min(goals.Rival, goals.Own + 1));
        }
        if (level == FrustationLevel.VeryLow && goals.Own >= goals.Rival)
        {
            Relieve("Player Frustation Level is too low, extra goal for the rival");
            return goals with { Rival = Math.Max(goals.Rival + 1, goals.Own) };
        }
        return goals;
    }

    void Relieve(string reason)
    {
        Debugger.Log(LogTag, $"{reason} | Frustation : {Frustation}");
        Frustation *= FrustrationLeft;
    }

    /// <summary>A match without a planned goal would have nothing to play. A close one stays as close as it was.</summary>
    static Goals WithAGoalForThePlayer(Goals goals)
    {
        var rival = Math.Max(goals.Rival, 0);
        if (goals.Own < 1 && rival < 2) rival++;
        return new(Math.Max(goals.Own, 1), rival);
    }
}
