namespace Game.Career.Messages;

/// <summary>A message that asks for nothing but a tap, and counts as answered then.</summary>
public abstract class Notice(MSG_Types type, MSG_Locations loc, string text = "", MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Message_Base(type, loc, text, source)
{
    public override void OnAccept()
    {
        base.OnAccept();
        DismissAndFinish();
    }

    public override void OnCancel()
    {
        base.OnCancel();
        OnFinish();
    }
}
