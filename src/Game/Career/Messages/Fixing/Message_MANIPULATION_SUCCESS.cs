namespace Game.Career.Messages;

/// <summary>The match was lost as agreed, and the fixer pays.</summary>
public sealed class Message_MANIPULATION_SUCCESS(MSG_Locations loc) : FixingOutcome(loc, "K_MessageBlackmail")
{
    protected override bool IsDue => Scheduler.CheckIfManipulationSuccess();

    public override void OnAccept()
    {
        Payout.Coins(Scheduler.CoinManipulacion);
        base.OnAccept();
    }
}
