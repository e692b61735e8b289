namespace Game.Career.Messages;

/// <summary>The fixer has seen no defeat, and keeps his coins.</summary>
public sealed class Message_MANIPULATION_FAILED(MSG_Locations loc) : FixingOutcome(loc, "K_MessageBlackmailNo")
{
    protected override bool IsDue => Scheduler.CheckIfManipulationNoSuccess();
}
