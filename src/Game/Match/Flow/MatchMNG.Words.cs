namespace Game.Match.Flow;

/// <summary>What is written over a play: boards, the commentator's line, and shouts on the pitch. A match without a window has none of them.</summary>
public sealed partial class MatchMNG
{
    /// <summary>A defender's shout stands this much of an attacker's height above the grass.</summary>
    const float DefenderShoutHeight = 0.2f;

    public MatchGUI? MatchGUI { get; set; }
    public CommentsGUI? CommentsGUI { get; set; }
    public CommentsGUI? EnemyCommentsGUI { get; set; }
    public BocadillosManager? BocadillosManager { get; set; }

    void ShowComment()
    {
        var balloon = Pitch.Autoplay ? EnemyCommentsGUI : CommentsGUI;
        if (CurrentPlayerChance is not null) balloon?.Show(CurrentPlayerChance.GetComment(), SecondsBeforeComment + m_fadeInTime);
    }

    void OnOut()
    {
        Debugger.Log(LogTag, "OnOut event called.");
        BocadillosManager?.MostrarBocadillo(BocadilloType.Fuera);
    }

    void OnGoalkeeperCatch()
    {
        if (BocadillosManager is not null && !ReplayMNG.Instance.Playing) BocadillosManager.MostrarBocadillo(BocadilloType.Portero);
    }

    void OnOffside()
    {
        if (BocadillosManager is not null && AIManager.Instance.AgentWithBall.OrNone() is { } caught)
            BocadillosManager.MostrarBocadillo(BocadilloType.FueraJuego, Above(caught.Object.Position, 1));
    }

    void OnAgentControl()
    {
        if (BocadillosManager is null) return;
        var place = AIManager.Instance.ControllingAgentPosition();
        if (AIManager.Instance.IsControllingAgentAttacker()) BocadillosManager.MostrarBocadillo(BocadilloType.Amigo, Above(place, 1));
        else BocadillosManager.MostrarBocadillo(BocadilloType.Enemigo, Above(place, DefenderShoutHeight));
    }

    static Vector3 Above(Vector3 feet, float heights) => feet + Vector3.UnitY * heights * SCPublicParams.Instance.AGENT_BOCADILLO_HEIGHT_OFFSET;
}
