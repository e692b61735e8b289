namespace Game.Match.Ball;

/// <summary>The goalkeeper: he faces the ball, takes his place, comes out, dives and catches.</summary>
public sealed partial class PorteroIA : Component
{
    public enum AccionPortero
    {
        /// <summary>Takes his place.</summary>
        IDLE = 0,
        /// <summary>Saves, or holds the ball.</summary>
        PARADA = 1,
        /// <summary>Comes out.</summary>
        SALIDA = 2,
        RECUPERAR_POSICION = 3,
        DISABLED = 4,
    }

    public enum ParadaMode
    {
        /// <summary>The difficulty decides whether he is in time.</summary>
        DEFAULT = 0,
        /// <summary>The player chose the place. Never late.</summary>
        MINIGAME = 1,
        FORCED_FAIL = 2,
    }

    /// <summary>What a retry brings back.</summary>
    public readonly record struct GoalkeeperData(Vector3 Position, bool FirstShootCompleted);

    /// <summary>Places round the goal that a bad shot goes to. Their names say "Left" or "Right".</summary>
    public List<SceneObject> BadShoots { get; set; } = [];
    /// <summary>How much he misses, 0 to 1.</summary>
    public float FactorFallo { get; set; }
    public float FactorFalloDefault { get; set; }
    /// <summary>How well he takes his place, 0 to 1.</summary>
    public float FactorPosicionamiento { get; set; }
    /// <summary>He has caught the ball, and whether it is a goal is not known yet.</summary>
    public bool GoalKeeperBallOwner { get; set; }
    public GoalkeeperData SavedGoalkeeperData { get; private set; }

    public void Init() { }
    public void ResetStatus() { }
    public void EnableGoalkeeper() { }
    public void DisableGoalkeeper() { }
    public void EnableColliders() { }
    public void DisableColliders() { }
    public void RecuperarPosicion() { }
    public void PenaltyAnims() { }
    public void OnGoalEvent() { }
    public void SaveGoalkeeperState() { }
    public void RestoreGoalkeeperState() { }
}
