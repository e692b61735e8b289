namespace Game.Career.Messages;

/// <summary>The fixer comes back after the match. With the player's answer the affair is over.</summary>
public abstract class FixingOutcome(MSG_Locations loc, string textKey) : Message_Base(MSG_Types.MANIPULATION, loc, Texts.Get(textKey))
{
    protected abstract bool IsDue { get; }

    public override int CalculatePriority() => priority = (IsDue ? MessagesPriorities.MANIPULATION_RESULT : 0) + Chance();

    public override void Show()
    {
        Report(messageText);
        messageText = messageText.Replace("$amount", $"{Scheduler.CoinManipulacion}");
        Say(People.Fixer);
    }

    public override void OnAccept()
    {
        Scheduler.ResetManipulationNews();
        DismissAndFinish();
    }

    public override void OnCancel() { }
}
