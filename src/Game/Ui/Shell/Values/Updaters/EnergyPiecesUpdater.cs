namespace Game.Ui.Shell;

/// <summary>The player's energy as pieces.</summary>
public sealed class EnergyPiecesUpdater() : PiecesBarUpdater("EnergyPiecesBar", UpdaterCategory.Energy)
{
    public override int GetValue() => PlayerMNG.Instance.getEnergyPieces();
}
