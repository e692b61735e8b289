namespace Game.Match.Flow;

/// <summary>The score boards over a play, and the duel of the tactic cards.</summary>
public sealed class MatchGUI : Component
{
    public void ShowScoreBoardBig(bool value) { }
    public void ShowScoreBoardSmall(bool value) { }
    public void ShowTacticsPopUp(bool playerAttacks) { }
}
