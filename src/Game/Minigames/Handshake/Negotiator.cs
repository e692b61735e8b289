namespace Game.Minigames;

/// <summary>
/// The club's hand. From afar it mirrors the player's. Close by it follows him, and so can be lured across the table, a step at a time:
/// the further it comes, the more the club pays. It also jerks back, and whoever is then too far away has lost it and starts again.
/// Its reach runs from 0 at its own edge of the table to 1 at the player's; the player's own runs the other way.
/// </summary>
public sealed class Negotiator
{
    /// <summary>The table's length, in the screen's units like all distances here.</summary>
    public const float MaxDistance = 1100;
    public const float handShakeMinDistance = 26;
    /// <summary>Seconds between its decisions.</summary>
    public const float reactionTime = 0.25f;
    const float followDistance = 310, lerpTimeMultiplier = 5;
    /// <summary>A step and a pull-back, as parts of the table's length.</summary>
    const float baseMovement = 0.006f, baseCobraMovement = 0.07f;
    const int maxCobraMultiplier = 4;

    // By a random number: how far ahead of the mirror image it stands, and how much longer a step is.
    static readonly Curve normalMovementRange = Curve.Parse("0 -0.01; 1 0.05"), followMovementRange = Curve.Parse("0 0.003; 1 0.018");
    // By its reach. At home it is wary of whoever rushes at it. Up to three quarters of the table it is tame and pays most of the raise;
    // beyond that it jerks back and is lost, and the clock seldom leaves time to lure it so far again.
    static readonly Curve followDifficultyRange = Curve.Parse("0 2; 0.3 1.15; 0.5 1; 0.73 0.95; 0.8 0.6 0; 1 0.55"),
        cobraProbability = Curve.Parse("0 1; 0.2 0.6; 0.36 0.03 0; 0.75 0.03 0; 0.8 0.45; 0.88 0.7 0; 1 0.7"),
        salaryIncreaseCurve = Curve.Parse("0.3 0 0; 0.55 0.1; 0.66 0.3; 0.77 0.7; 0.92 1");
    // By the part of the time that is gone: in the end the club wants it over with.
    static readonly Curve aggressivenessOverTime = Curve.Parse("0 0 0; 0.55 0.01 0; 0.8 0.1; 1 0.45");
    // Seconds, by the club's strength.
    static readonly Curve playingTime = Curve.Parse("0 15; 1 13");

    float m_difficultyMultiplier, m_movementdifficultyMultiplier, m_followdifficultyMultiplier, m_aggresiveness;
    int m_cobraMultiplier;

    /// <param name="strength">The club's, 0 to 100.</param>
    public Negotiator(int strength)
    {
        maxTime = MathF.Round(playingTime.At(strength / 100f));
        SetDifficulty(strength);
    }

    public float maxTime { get; }
    public float ElapsedTime { get; private set; }
    /// <summary>Its reach now, and the one that it is on its way to.</summary>
    public float enemyCurrentL { get; private set; }
    public float enemyTargetL { get; private set; }
    /// <summary>How much of the way from the least to the most the club offers now.</summary>
    public float Generosity => salaryIncreaseCurve.At(enemyTargetL);

    public void SetDifficulty(float strength)
    {
        m_difficultyMultiplier = KMath.RemapClamped(strength, 0, 100, 0.45f, 0.95f);
        m_movementdifficultyMultiplier = KMath.Remap(Math.Min(strength, 100), 0, 100, 1.1f, 0.9f);
        m_followdifficultyMultiplier = KMath.Remap(Math.Min(strength, 100), 0, 100, 1.1f, 1);
    }

    public void Restore() => (enemyCurrentL, enemyTargetL, ElapsedTime, m_aggresiveness, m_cobraMultiplier) = (0, 0, 0, 0, 0);

    /// <summary>Between the fingertips. Below 0 they have passed each other.</summary>
    public float Gap(float playerReach) => (1 - playerReach - enemyCurrentL) * MaxDistance;

    public void Move(float seconds)
    {
        enemyCurrentL += (enemyTargetL - enemyCurrentL) * Math.Min(1, seconds * (lerpTimeMultiplier + 2 * m_aggresiveness));
        ElapsedTime += seconds;
    }

    public void React(float playerReach)
    {
        var distance = Math.Abs(Gap(playerReach));
        if (distance >= followDistance * followDifficultyRange.At(enemyTargetL) * m_followdifficultyMultiplier)
            enemyTargetL = Math.Max(0, playerReach + normalMovementRange.At(Dice.Fraction()));
        else if (Dice.Fraction() <= cobraProbability.At(enemyTargetL) * m_difficultyMultiplier) PullBack();
        else Advance(distance);
    }

    /// <summary>Jerks the hand back, further each time within one try.</summary>
    void PullBack()
    {
        m_cobraMultiplier = Math.Min(m_cobraMultiplier + 1, maxCobraMultiplier);
        enemyTargetL -= baseCobraMovement * m_cobraMultiplier;
    }

    void Advance(float distance)
    {
        var urge = aggressivenessOverTime.At(Math.Min(1, ElapsedTime / maxTime)) * m_difficultyMultiplier;
        m_aggresiveness = 2 * urge;
        var isLunge = Dice.Fraction() <= urge;
        enemyTargetL += isLunge
            ? Math.Max(distance, 3 * m_aggresiveness * distance) / MaxDistance
            : baseMovement + followMovementRange.At(Dice.Fraction()) * m_movementdifficultyMultiplier;
    }

    public override string ToString() =>
        $"Dificultad: {m_difficultyMultiplier} m_movementdifficultyMultiplier:{m_movementdifficultyMultiplier}"
        + $" m_followdifficultyMultiplier:{m_followdifficultyMultiplier}";
}
