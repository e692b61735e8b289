namespace Game.Match.Ball;

public sealed partial class PorteroIA
{
    public enum AccionPortero
    {
        /// <summary>Takes his place.</summary>
        IDLE = 0,
        /// <summary>Saves, or holds the ball.</summary>
        PARADA = 1,
        /// <summary>Comes out.</summary>
        SALIDA = 2,
        /// <summary>Walks back home.</summary>
        RECUPERAR_POSICION = 3,
        DISABLED = 4,
    }

    public enum ParadaMode
    {
        /// <summary>The difficulty decides whether he is in time.</summary>
        DEFAULT = 0,
        /// <summary>The player chose the place. Never late.</summary>
        MINIGAME = 1,
        /// <summary>Always late.</summary>
        FORCED_FAIL = 2,
    }

    /// <summary>What a retry brings back.</summary>
    public readonly record struct GoalkeeperData(Vector3 Position, bool FirstShootCompleted);
}
