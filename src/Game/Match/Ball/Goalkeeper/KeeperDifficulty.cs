using GoalShootType = Game.Match.Ball.BallController.GoalShootType;

namespace Game.Match.Ball;

/// <summary>How hard the goalkeeper is to beat. No dice are rolled: a ball is out of his reach when it is too far to his side.</summary>
sealed class KeeperDifficulty
{
    const string LogTag = PorteroIA.LogTag;
    const float FullPower = 100;
    /// <summary>Metres to his side that he reaches in time: at his best, when he is unbeatable, and at his worst.</summary>
    const float MAX_DISTANCE_FALLO_PARADA_NORMAL = 3.5f, MAX_DISTANCE_FALLO_PARADA_IMPOSIBLE = 5, MIN_DISTANCE_FALLO_PARADA = 1.5f;

    float m_currentFailDistance = MAX_DISTANCE_FALLO_PARADA_NORMAL;

    /// <summary>How much his reach shrinks, 0 to 1.</summary>
    public float FactorFallo { get; set; }
    /// <summary>The <see cref="FactorFallo"/> that the play's author has set.</summary>
    public float FactorFalloDefault { get; set; }
    /// <summary>How far he goes from the middle of his goal to cover the near post, 0 to 1.</summary>
    public float FactorPosicionamiento { get; set; }

    public void Configure(SCSequenceDifficulty difficulty, float enemyTeamPower, float playerShootPower, GoalShootType goalShoot)
    {
        Debugger.Log(LogTag, $"Sequence difficulty: {difficulty}");
        var isUnbeatable = difficulty == SCSequenceDifficulty.IMPOSSIBLE;
        m_currentFailDistance = isUnbeatable ? MAX_DISTANCE_FALLO_PARADA_IMPOSIBLE : MAX_DISTANCE_FALLO_PARADA_NORMAL;

        (FactorFallo, FactorPosicionamiento) = Factors(difficulty, enemyTeamPower);
        if (IsSoftened(difficulty, goalShoot))
        {
            Debugger.Log(LogTag, "Se cambia a dificultad NORMAL por disparo preciso");
            // Against strong opponents NORMAL misses less than HARD, and aiming well must never be punished.
            var normal = Factors(SCSequenceDifficulty.NORMAL, enemyTeamPower);
            (FactorFallo, FactorPosicionamiento) = (Math.Max(FactorFallo, normal.FactorFallo), normal.FactorPosicionamiento);
        }
        Debugger.Log(LogTag, $"Factor fallo segun dificultad: {FactorFallo}");
        Debugger.Log(LogTag, $"Factor posicionamiento segun dificultad: {FactorPosicionamiento}");

        if (isUnbeatable || difficulty == SCSequenceDifficulty.CUSTOM) return;
        FactorFallo = Math.Clamp(FactorFallo + SCPublicParams.Instance.POWER_GOALKEEPER_FACTOR * playerShootPower, 0, 1);
        Debugger.Log(LogTag, $"Se aplica la habilidad de disparo del player. El factor fallo pasa a ser {FactorFallo}");
    }

    public bool IsOutOfReach(float metresAside)
    {
        var failDistance = float.Lerp(m_currentFailDistance, MIN_DISTANCE_FALLO_PARADA, Math.Clamp(FactorFallo, 0, 1));
        Debugger.Log(LogTag, $"Factor fallo: {FactorFallo}, Distancia de parada: {metresAside}. Distancia de fallo: {failDistance}");
        if (metresAside <= failDistance) return false;
        Debugger.Log(LogTag, "Falla la parada por FACTOR FALLO");
        return true;
    }

    /// <summary>A shot that is aimed well enough meets the NORMAL goalkeeper.</summary>
    static bool IsSoftened(SCSequenceDifficulty difficulty, GoalShootType goalShoot) => difficulty switch
    {
        SCSequenceDifficulty.HARD => goalShoot != GoalShootType.NONE,
        SCSequenceDifficulty.VERY_HARD => goalShoot == GoalShootType.TOP_CORNER_SHOT,
        _ => false,
    };

    (float FactorFallo, float FactorPosicionamiento) Factors(SCSequenceDifficulty difficulty, float power) => difficulty switch
    {
        SCSequenceDifficulty.CUSTOM => (FactorFalloDefault, FactorPosicionamiento),
        SCSequenceDifficulty.TUTORIAL => (1, 0),
        SCSequenceDifficulty.EASY => (0.8f, 0.2f),
        SCSequenceDifficulty.NORMAL => (1 - power / FullPower, power / FullPower),
        SCSequenceDifficulty.HARD => (0.4f, 0.6f),
        SCSequenceDifficulty.VERY_HARD => (0.2f, 0.8f),
        SCSequenceDifficulty.IMPOSSIBLE => (0, 1),
        _ => (FactorFallo, FactorPosicionamiento),
    };
}
