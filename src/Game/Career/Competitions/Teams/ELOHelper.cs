namespace Game.Career.Competitions;

/// <summary>Rates teams: an ELO within the tier of their competition, and the skills that it stands for.</summary>
public sealed class ELOHelper : Component
{
    const int OpenTier = -1;
    /// <summary>Tutorial steps in which the rival is made to suit the player: how far above his skills.</summary>
    static readonly Dictionary<TutorialSteps, int> tutorialRivals = new()
    {
        [TutorialSteps.FirstMatch] = -2,
        [TutorialSteps.SecondMatch] = 5,
        [TutorialSteps.ThirdMatch] = 0,
    };

    public int MAX_TEAM_SKILLS { get; set; } = 95;
    public int MIN_TEAM_SKILLS { get; set; } = 20;
    public int MAX_ELO { get; set; } = 4000;
    public int MIN_ELO { get; set; } = 100;
    /// <summary>Tier 1 is the top, 6 the bottom.</summary>
    public int MAX_TIER { get; set; } = 1;
    public int MIN_TIER { get; set; } = 6;
    /// <summary>How good the best rivals of a new player are, by his ELO above the first: a part of what their tier allows.</summary>
    public Curve EarlyGameMAXSkills { get; set; } = Curve.Parse("0 1");

    static List<ELOTier> Tiers => Tuning.Load<ELOTiersConfig>("ELOTiersConfig").Tiers;
    static DataManager World => DataManager.Instance;

    public ELOTier GetCompetitionTier(CompeticionBase competition) => Tiers[TierOf(competition) - 1];

    int TierOf(CompeticionBase competition)
    {
        if (competition.Tier != OpenTier) return competition.Tier;
        var cup = CompetitionManager.Instance.TemporadaOrNone?.CompetitionGroups.GetValueOrDefault(competition.NameID);
        return competition.IsLiga() || cup is null ? MIN_TIER : TierOfEarlierPhase(competition.ID, cup);
    }

    /// <summary>Each phase before the last is a tier lower.</summary>
    int TierOfEarlierPhase(int phase, CompetitionsGroup cup)
    {
        var phasesBefore = cup.CompetitionPhases.Count - 1 - Math.Max(0, cup.CompetitionPhases.IndexOf(phase));
        return Math.Clamp(World.Competiciones[cup.GetLastPhaseID()].Tier + phasesBefore, MAX_TIER, MIN_TIER);
    }

    /// <summary>The better one of its league and the competition.</summary>
    public ELOTier GetTeamTier(EquipoBase team, CompeticionBase competition)
    {
        var tier = GetCompetitionTier(competition);
        if (competition.IsLiga() || team.GetLeague() is not { } league) return tier;
        var ofLeague = GetCompetitionTier(league);
        return ofLeague.MaxELO >= tier.MaxELO ? ofLeague : tier;
    }

    /// <summary>The strongest team of a competition has the highest rating of its tier, the weakest the lowest.</summary>
    public int GetTeamELO(int teamID, int competitionID)
    {
        var team = Fallbacks.TeamOrPlaceholder(teamID);
        var competition = World.Competiciones[competitionID];
        var tier = GetTeamTier(team, competition);
        // A challenge's sides come from anywhere, and are fitted into the tier that the player is used to.
        var ofChallenge = ChallengeInfoState.StrengthRangeFor(teamID);
        var (weakest, strongest) = ofChallenge ?? competition.StrengthRange();
        var strength = ofChallenge is null ? team.Fuerza : Math.Clamp(team.Fuerza, weakest, strongest);
        return weakest >= strongest
            ? (tier.MinELO + tier.MaxELO) / 2
            : (int)KMath.Remap(strength, weakest, strongest, tier.MinELO, tier.MaxELO);
    }

    /// <summary>On the scale of the player's own skills, 0 to 100.</summary>
    public int GetTeamELOSkills(int teamID, int competitionID) =>
        teamID != PlayerMNG.Instance.EquipoID && tutorialRivals.TryGetValue(TutorialManager.Instance.CurrentStep, out var above)
            ? (int)SkillsMNG.Instance.PlayerSkillsSum + above
            : GetUsualSkills(teamID, competitionID, isRival: teamID != PlayerMNG.Instance.EquipoID);

    /// <summary>The same, whatever the tutorial makes of the team.</summary>
    /// <param name="isRival">It is held back while the player is new. His own team is not, nor one that he may move to.</param>
    public int GetUsualSkills(int teamID, int competitionID, bool isRival)
    {
        var tier = GetCompetitionTier(World.Competiciones[competitionID]);
        var best = (float)tier.MaxSkills;
        if (isRival && RemoteConfigs.initial_bonus_mul * PlayerMNG.Instance.RealElo <= ZVValues.BEGINER_PLAYER_ELO)
            best *= EarlyGameMAXSkills.At(PlayerMNG.Instance.RealElo);
        return (int)KMath.Remap(GetTeamELO(teamID, competitionID), tier.MinELO, tier.MaxELO, tier.MinSkills, best);
    }

    /// <summary>0 for tier 1. An unknown tier gets the index after the last.</summary>
    public int GetELOTierIndex(ELOTier tier) => Tiers.IndexOf(tier) is var index and >= 0 ? index : Tiers.Count;
}
