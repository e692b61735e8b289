namespace Game.Match.Flow;

public enum BocadilloType { Portero, Amigo, Enemigo, Gol, Fuera, FueraJuego }

/// <summary>The shouts that pop up on the pitch.</summary>
public sealed class BocadillosManager : Component
{
    public void MostrarBocadillo(BocadilloType type, Vector3? position = null, bool showText = true) { }
}
