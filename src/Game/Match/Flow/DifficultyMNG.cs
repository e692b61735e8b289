namespace Game.Match.Flow;

/// <summary>Plans how a match shall end, from the strength of both sides and the player's last results.</summary>
public sealed partial class DifficultyMNG : Component, ISingle
{
    /// <summary>Rises with defeats and makes the next match easier.</summary>
    public float Frustation;
    public ELOHelper EloHelper => Get<ELOHelper>();
    /// <summary>The score that the coming match shall have: the player's goals, and the rival's.</summary>
    public int[] CalculateResult() => [0, 0];
    public void OnCompleteTraining() { }
}
