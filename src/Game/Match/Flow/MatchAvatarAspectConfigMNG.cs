namespace Game.Match.Flow;

/// <summary>Gives the footballers of a play the hair, beards and skins of their teams, and the user's footballer his own look.</summary>
public sealed partial class MatchAvatarAspectConfigMNG : Component, ISingle
{
    /// <summary>Without a look the user's footballer stays as he is.</summary>
    public void SetAgentsAspect(int playerTeamAspectId, int enemyTeamAspectId, AgentStyleAndColor? playerStyle) { }
}
