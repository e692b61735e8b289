namespace Game.Match.Ball;

/// <summary>Where and when he dives.</summary>
public sealed partial class PorteroIA
{
    /// <summary>Sets his dive for a target, and answers the seconds before it starts.</summary>
    public float CalcularTiempoParada(Vector3 targetParada) => 0;
    public void CalcularParadaErronea(Vector3 targetPosition) { }
    public float CalcularParadaMinijuego(Vector3 targetPosition) => 0;
    public void ConfigureHandsColliders(bool super) { }
}
