namespace Game.Minigames;

/// <summary>Makes the menu's games when they are wanted, one of each kind at a time.</summary>
public sealed class MinigamesInstanceGUI : Component
{
    const string NegotiationPrefab = nameof(HandShakeMinigame), CasinoPrefab = nameof(CasinoGUI);

    CasinoGUI? m_currentCasinoInstance;
    HandShakeMinigame? m_currentNegotiationInstance;

    public CasinoGUI InstantiateCasino() => m_currentCasinoInstance ??= Object.Add<CasinoGUI>(CasinoPrefab);

    public void DestroyCasino()
    {
        m_currentCasinoInstance?.Object.Destroy();
        m_currentCasinoInstance = null;
    }

    public HandShakeMinigame InstantiateNegotiation() => m_currentNegotiationInstance ??= Object.Add<HandShakeMinigame>(NegotiationPrefab);

    public void DestroyNegotiation()
    {
        m_currentNegotiationInstance?.Object.Destroy();
        m_currentNegotiationInstance = null;
    }
}
