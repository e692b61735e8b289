namespace Game.Match.Flow;

/// <summary>Plans how a match shall end, from the strength of both sides and from how the player has fared of late.</summary>
public sealed partial class DifficultyMNG : Component, ISingle
{
    public enum FrustationLevel { VeryLow, Low, Normal, High, VeryHigh, Panic }

    const string LogTag = "DIFFICULTY", FrustrationKey = "FRUSTATION";

    /// <summary>Stands for a strength of 0, which nothing can be compared with.</summary>
    const float LeastPower = 0.001f;

    /// <summary>How many goals lie between two sides, by how unequal they are from 0 to 1.</summary>
    public Curve curveGoalsDiff { get; set; } = Curve.Straight;
    /// <summary>By the player's ELO: the frustration that counts as very low, and as very high.</summary>
    public Curve MinFrustationByLevel { get; set; } = Curve.Parse("0 -0.5");
    public Curve MaxFrustationByLevel { get; set; } = Curve.Parse("0 0.5");

    public float WinMatchFrustation { get; set; } = -0.15f;
    public float LooseMatchFrustation { get; set; } = 0.2f;
    public float DrawMatchFrustation { get; set; } = 0.01f;
    public float GoalFrustation { get; set; } = -0.025f;
    public float FailFrustation { get; set; } = 0.033f;
    public float CompleteTrainingFrustation { get; set; } = 0.05f;
    public float UpgradeCardFrustation { get; set; } = 0.15f;

    /// <summary>Rises with defeats and misses, and makes what comes next easier.</summary>
    public float Frustation { get; set; }
    public ELOHelper EloHelper => Get<ELOHelper>();

    static PlayerMNG Player => PlayerMNG.Instance;

    /// <summary>From -1 to 1: how much stronger A is than B.</summary>
    public float GetRatio(float A, float B)
    {
        if (A == 0) A = LeastPower;
        if (B == 0) B = LeastPower;
        return Math.Clamp(A >= B ? 1 - B / A : A / B - 1, -1, 1);
    }

    /// <summary>Plays out a fixture that the player has no part in. The first side is the one at home.</summary>
    public MatchResult CalculateResult(float team1Power, float team2Power)
    {
        var ratio = GetRatio(team1Power, team2Power);
        return FixtureScore.Roll(ratio, curveGoalsDiff.At(Math.Abs(ratio)));
    }

    public FrustationLevel GetFrustationLevel()
    {
        var veryLow = MinFrustationByLevel.At(Player.Elo);
        var veryHigh = MaxFrustationByLevel.At(Player.Elo) * (float)RemoteConfigs.max_frustation_mul;
        var steps = (int)MathF.Round(KMath.Remap(Frustation, veryLow, veryHigh, 0, (int)FrustationLevel.VeryHigh));
        var level = (FrustationLevel)Math.Clamp(steps, 0, (int)FrustationLevel.Panic);
        Debugger.Log(LogTag, level);
        return level;
    }

    public void OnMatchVictory() => Frustation += WinMatchFrustation;
    public void OnMatchDraw() => Frustation += DrawMatchFrustation;
    public void OnMatchDefeat() => Frustation += LooseMatchFrustation;
    public void OnGoal() => Frustation += GoalFrustation;
    public void OnFail() => Frustation += FailFrustation;
    public void OnCompleteTraining() => Frustation += CompleteTrainingFrustation;
    public void OnUpgradeCard() => Frustation += UpgradeCardFrustation;

    /// <summary>One value for all careers on this device.</summary>
    public void LoadFrustation() => Frustation = Settings.Get(FrustrationKey, 0f);
    public void SaveFrustation() => Settings.Set(FrustrationKey, Frustation);
}
