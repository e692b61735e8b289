namespace Game.Match.Flow;

/// <summary>The results of the fixtures that the player has no part in.</summary>
public sealed partial class DifficultyMNG
{
    /// <summary>From -1 to 1: how much stronger A is than B.</summary>
    public float GetRatio(float A, float B) => 0;

    /// <summary>Home and away goals.</summary>
    public int[] CalculateResult(float team1Power, float team2Power) => [0, 0];
}
