/*
 * Turns a sequence's difficulty, the opponents' power and the user's shooting power into what
 * decides a save: the size of the hands, m_currentFailDistance, FactorFallo and
 * FactorPosicionamiento. ConfigureDifficulty settles the difficulty first, reads both factors from
 * Factors, and lets IsSoftened mix in those of NORMAL. IsOutOfReach and CalcularPosicion use the
 * results later, so it has to run before the ball is launched.
 */
namespace Game.Match.Ball;

/// <summary>How hard he is to beat.</summary>
public sealed partial class PorteroIA
{
    const float FullPower = 100;

    /// <summary>Called with each kick of the user, before it is told to everyone.</summary>
    public void ConfigureDifficulty(SCSequenceDifficulty sequenceDifficulty, ActionPoint? currentActionPoint,
        float enemyTeamPower, float playerShootPower, BallController.GoalShootType goalShoot)
    {
        // NONE leaves the choice to the action point, and a point that allows no shot makes him
        // unbeatable. Without a point it stays NONE, and Factors answers the factors already set.
        if (sequenceDifficulty == SCSequenceDifficulty.NONE && currentActionPoint is { } point)
            sequenceDifficulty = point.AllowShoot ? point.ForceGoalkeeperDificulty : SCSequenceDifficulty.IMPOSSIBLE;
        Debugger.Log(LogTag, $"Sequence difficulty: {sequenceDifficulty}");
        var isUnbeatable = sequenceDifficulty == SCSequenceDifficulty.IMPOSSIBLE;
        ConfigureHandsColliders(super: isUnbeatable);
        m_currentFailDistance = isUnbeatable ? MAX_DISTANCE_FALLO_PARADA_IMPOSIBLE : MAX_DISTANCE_FALLO_PARADA_NORMAL;

        var (miss, place) = Factors(sequenceDifficulty, enemyTeamPower);
        if (IsSoftened(sequenceDifficulty, goalShoot))
        {
            Debugger.Log(LogTag, "Se cambia a dificultad NORMAL por disparo preciso");
            // Aiming well must never be punished, however strong the opponents are.
            var normal = Factors(SCSequenceDifficulty.NORMAL, enemyTeamPower);
            // The larger miss wins: on HARD, opponents of power 80 give 0.2 and the 0.4 stays,
            // while power 30 gives 0.7.
            miss = Math.Max(miss, normal.Miss);
            place = normal.Place;
        }
        FactorFallo = miss;
        FactorPosicionamiento = place;
        Debugger.Log(LogTag, $"Factor fallo segun dificultad: {FactorFallo}");
        Debugger.Log(LogTag, $"Factor posicionamiento segun dificultad: {FactorPosicionamiento}");

        // CUSTOM and IMPOSSIBLE keep their factors exactly. Elsewhere the shooting power shifts
        // the miss within 0 and 1, and a larger miss draws the widest save in time from 3.5 metres
        // towards 1.5.
        if (sequenceDifficulty is SCSequenceDifficulty.CUSTOM or SCSequenceDifficulty.IMPOSSIBLE) return;
        FactorFallo = Math.Clamp(FactorFallo + SCPublicParams.Instance.POWER_GOALKEEPER_FACTOR * playerShootPower, 0, 1);
        Debugger.Log(LogTag, $"Se aplica la habilidad de disparo del player. El factor fallo pasa a ser {FactorFallo}");
    }

    static bool IsSoftened(SCSequenceDifficulty difficulty, BallController.GoalShootType goalShoot) => difficulty switch
    {
        SCSequenceDifficulty.HARD => goalShoot != BallController.GoalShootType.NONE,
        SCSequenceDifficulty.VERY_HARD => goalShoot == BallController.GoalShootType.TOP_CORNER_SHOT,
        _ => false,
    };

    (float Miss, float Place) Factors(SCSequenceDifficulty difficulty, float power) => difficulty switch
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
