namespace Game.Match.Core;

/// <summary>The training ground.</summary>
public sealed class Entrenamiento3D_LS : LevelScript, ISingle
{
    public override void OnLoad() => IsLoaded = true;
}
