namespace Game.Match.Flow;

/// <summary>The cut scenes between the parts of a match.</summary>
public sealed partial class MatchTransitionsMNG : Component, ISingle
{
    public void LaunchTransition(SCTransitionType type, int playerTeamAspectId, int enemyTeamAspectId, bool skipSecondCutscene)
    {
        SCEvents.Notify(SCEventTypes.TransitionEnd);
        SequenceMNG.Instance.EndSequence(ignoreCallback: false);
    }
}
