namespace Game.Match.Flow;

/// <summary>Plans how a match shall end, from the strength of both sides and the player's last results.</summary>
public sealed partial class DifficultyMNG : Component, ISingle
{
    /// <summary>Rises with defeats and makes the next match easier.</summary>
    public float Frustation;
    public ELOHelper EloHelper => Get<ELOHelper>();
    public void OnCompleteTraining() { }
}
