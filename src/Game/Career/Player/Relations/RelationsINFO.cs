namespace Game.Career.Player;

/// <summary>
/// The relationships as they stood before a match: they decide the player's call-up, and what his performance does to them.
/// </summary>
public static class RelationsINFO
{
    const int Neutral = 50;
    /// <summary>Below this ELO the coach gives the player the benefit of the doubt.</summary>
    public const int EloOfAStar = 2250;
    /// <summary>A rating that changes nothing.</summary>
    const float OrdinaryRating = 5.5f;
    const float multiplier = 0.5f;

    public static int BOSS { get; private set; } = Neutral;
    public static int TEAM { get; private set; } = Neutral;
    public static int FANS { get; private set; } = Neutral;
    public static int GIRL { get; private set; } = Neutral;
    public static bool FORCE_SUBSTITUTE { get; private set; }

    /// <summary>Always those of the club, also before a match of the national team.</summary>
    public static void Init(RelacionesMNG relations, bool forceSubsitute)
    {
        BOSS = (int)relations.getEntrenadorClub;
        TEAM = (int)relations.getEquipoClub;
        FANS = (int)relations.getFansClub;
        GIRL = (int)relations.getGirlfriend;
        FORCE_SUBSTITUTE = forceSubsitute;
    }

    /// <param name="strength">Of the team: the stronger it is, the more its coach must like a star to let him start.</param>
    public static PlayerMatchState GetBossStatus(int strength)
    {
        if (FORCE_SUBSTITUTE) return PlayerMatchState.SubstituteEarly;
        var neededToStart = Neutral + (int)KMath.RemapClamped(strength, 50, 100, 0, 25);
        var isTrusted = BOSS >= neededToStart || MatchINFO.PlayerELO < EloOfAStar;
        return (PlayerMatchState)(Math.Min(Quarter(BOSS), 2) + (isTrusted ? 1 : 0));
    }

    /// <summary>How well his team-mates like him, 0 to 3.</summary>
    public static int GetTeamStatus() => Quarter(TEAM);

    static int Quarter(int relationship) => Math.Clamp(relationship / 25, 0, 3);

    public static int CalculateBossScore(float score, int goals, int assists) => Change(BOSS, score + 1.5f * goals + 1.5f * assists);
    public static int CalculateTeamScore(float score, int goals, int assists) => Change(TEAM, score + goals + 2 * assists);
    public static int CalculateFansScore(float score, int goals, int assists) => Change(FANS, score + 2 * goals + assists);

    /// <summary>A strong relationship gains slowly and loses fast, a weak one the other way round.</summary>
    static int Change(int relationship, float performance)
    {
        var expectation = Math.Clamp((float)relationship / Neutral, 0.5f, 2);
        var surprise = performance - OrdinaryRating;
        return (int)MathF.Round((surprise > 0 ? surprise / expectation : surprise * expectation) * multiplier);
    }

    [OnRestart]
    static void Reset()
    {
        BOSS = TEAM = FANS = GIRL = Neutral;
        FORCE_SUBSTITUTE = false;
    }
}
