namespace Game.Career.Messages;

/// <summary>The coach warns the player, or leaves him out.</summary>
public sealed class Message_BOSS_NOTIFICATION(MSG_Locations loc, string text, MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Notice(MSG_Types.BOSS_NOTIFICATION, loc, text, source)
{
    public override void Show()
    {
        Report(messageText);
        Say(People.AngryCoach);
    }

    public override void OnCancel() { }
}
