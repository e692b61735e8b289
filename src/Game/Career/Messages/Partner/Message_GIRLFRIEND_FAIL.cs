namespace Game.Career.Messages;

/// <summary>A date has come to nothing, and the team may get to hear of it.</summary>
public class Message_GIRLFRIEND_FAIL(MSG_Locations loc, string text, MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Message_Base(MSG_Types.GIRLFRIEND, loc, text, source)
{
    const float ChanceOfTeasing = 0.25f;

    public override void Show() => PopUps.ShowPopUpImageOk(messageText, "K_Advice", Ok, "Girlfriend_02", OnPopUpButton);

    public override void OnAccept()
    {
        base.OnAccept();
        GoOn();
    }

    public override void OnCancel()
    {
        base.OnCancel();
        OnFinish();
    }

    protected virtual void GoOn()
    {
        PopUps.DismissPopUp();
        if (Dice.Fraction() <= ChanceOfTeasing)
            new Message_DECREASE_RELATIONSHIP(MSG_Locations.PREMATCH, Texts.Get("K_TeamBullingNoGirlfriend"), RelacionesMNG.TEAM).Show();
        OnFinish();
    }
}
