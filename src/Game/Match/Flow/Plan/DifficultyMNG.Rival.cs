namespace Game.Match.Flow;

/// <summary>The player's next rival: who he is, how strong, and how good his tactic cards are.</summary>
public sealed partial class DifficultyMNG
{
    const int BestTacticLevel = 10, PlayerLevelForTactics = 3;
    /// <summary>From this ELO of the player on, weak rivals have a card and middling ones two.</summary>
    const int EloForMoreTactics = 1000;
    const int EloForBestAttack = 3000;

    public int rival_attackTacticLevel { get; private set; }
    public int rival_defenseTacticLevel { get; private set; }

    static Temporada Season => CompetitionManager.Instance.TemporadaActual;
    static CompeticionBase NextCompetition =>
        Season.GetSiguienteCompeticionJugador() ?? throw new InvalidOperationException("the player has no competition left to play in");

    /// <summary>The challenge's fixture while one is being prepared, or else the season's next.</summary>
    public static Encuentro NextFixture => ScheduledFixture ?? StandInFixture();

    static Encuentro? ScheduledFixture => ChallengeInfoState.IsBeforeChallengeMatch
        ? ChallengeMNG.Instance.ChallengeInfoState.MatchData
        : Season.GetSiguienteEncuentroJugador();

    /// <summary>A home match that stands in no calendar, so its result changes no table.</summary>
    static Encuentro StandInFixture()
    {
        var team = NextCompetition.PlayersTeam;
        Fallbacks.Tell($"Team {team} has no fixture in competition {NextCompetition.ID}: a friendly match stands in");
        return new(team, NextCompetition.EquiposCompeticion.Concat(DataManager.Instance.Equipos.Keys).First(other => other != team));
    }

    public int GetRivalID() => NextFixture.GetOtherTeam();
    /// <summary>The id of the season's next competition, also before a challenge, which has none of its own.</summary>
    public int GetCompetitionID() => NextCompetition.ID;
    public int GetRivalELO() => EloHelper.GetTeamELO(GetRivalID(), GetCompetitionID());
    public int GetRivalELOSkills() => EloHelper.GetTeamELOSkills(GetRivalID(), GetCompetitionID());
    public Skills GetRivalSkills() => new(GetRivalID(), GetRivalELOSkills());

    public void CalculateRivalTactics(int rivalID, int competitionID)
    {
        var strength = EloHelper.GetTeamELOSkills(rivalID, competitionID) / 100f;
        var (attack, defense) = Player.getLevel() < PlayerLevelForTactics ? (0, 0) : TacticLevels(strength, isOdd: rivalID % 2 != 0);
        rival_attackTacticLevel = Math.Clamp(attack, 0, BestTacticLevel);
        rival_defenseTacticLevel = Math.Clamp(defense, 0, BestTacticLevel);
    }

    /// <param name="isOdd">Of the rival's id. It decides which of the two cards he favours.</param>
    static (int Attack, int Defense) TacticLevels(float strength, bool isOdd) => strength switch
    {
        < 0.3f => (0, 0),
        <= 0.5f => WeakTactics(strength, isOdd),
        < 0.75f => MiddlingTactics(strength, isOdd),
        _ => StrongTactics(strength),
    };

    static (int Attack, int Defense) WeakTactics(float strength, bool isOdd)
    {
        var cards = InventoryManager.Instance;
        if (Player.Elo < EloForMoreTactics && cards.EquippedAttackTacticID == "" && cards.EquippedDefenseTacticID == "") return (0, 0);
        var level = SuitedToPlayer(KMath.Remap(strength, 0.3f, 1, 1, 6));
        return isOdd ? (level, 0) : (0, level);
    }

    static (int Attack, int Defense) MiddlingTactics(float strength, bool isOdd)
    {
        var favourite = SuitedToPlayer(KMath.Remap(strength, 0.5f, isOdd ? 0.75f : 0.76f, 6, 8));
        var other = strength > 0.6f && Player.Elo >= EloForMoreTactics ? Math.Max(favourite - 2, 1) : 0;
        return isOdd ? (other, favourite) : (favourite, other);
    }

    static (int Attack, int Defense) StrongTactics(float strength)
    {
        var level = SuitedToPlayer(KMath.Remap(strength, 0.75f, 1, 8, 10));
        return (Player.Elo < EloForBestAttack ? level - 1 : level, level);
    }

    /// <summary>Halfway between the level that the rival's strength gives and the one that the player's ELO gives.</summary>
    static int SuitedToPlayer(float level) => Round((level + (int)KMath.Remap(Player.Elo, 500, 4000, 1, BestTacticLevel)) / 2);
}
