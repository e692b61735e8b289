namespace Game.Ui.Shell;

public sealed class EnergyPiecesUpdater() : PiecesBarUpdater("EnergyPiecesBar", UpdaterCategory.Energy)
{
    public override int GetValue() => PlayerMNG.Instance.getEnergyPieces();
}
