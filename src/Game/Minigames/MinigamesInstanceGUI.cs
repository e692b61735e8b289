namespace Game.Minigames;

/// <summary>Makes the menu's games when they are wanted, one of each kind at a time.</summary>
public sealed class MinigamesInstanceGUI : Component
{
    const string NegotiationPrefab = nameof(HandShakeMinigame);

    HandShakeMinigame? m_currentNegotiationInstance;

    [StandIn]
    public CasinoGUI InstantiateCasino() => new();
    [StandIn]
    public void DestroyCasino() { }

    public HandShakeMinigame InstantiateNegotiation() => m_currentNegotiationInstance ??= Object.Add<HandShakeMinigame>(NegotiationPrefab);

    public void DestroyNegotiation()
    {
        m_currentNegotiationInstance?.Object.Destroy();
        m_currentNegotiationInstance = null;
    }
}
