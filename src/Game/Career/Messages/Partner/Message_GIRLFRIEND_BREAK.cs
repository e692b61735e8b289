namespace Game.Career.Messages;

/// <summary>The partner leaves.</summary>
public sealed class Message_GIRLFRIEND_BREAK(MSG_Locations loc, string text = "", MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Message_Base(MSG_Types.GIRLFRIEND, loc, text, source)
{
    const int LeavesBelow = 10;

    public override int CalculatePriority() =>
        IsForced ? Forced : priority = Relations.getGirlfriend is > 0 and < LeavesBelow ? MessagesPriorities.GIRLFRIEND_BREAK : NotDue;

    public override void Generate() => messageText = Texts.Get("K_MessagesGirlfriendBreak");
    public override void Show() => PopUps.ShowBarPopupOk(messageText, "K_Advice", Ok, RelacionesMNG.GIRLFRIEND, OnPopUpButton)
        .SetSpeaker(PopUpBar.LetDownSpeakerOf(RelacionesMNG.GIRLFRIEND));

    public override void OnAccept()
    {
        base.OnAccept();
        Relations.BreakWithGirlfriend();
        LingerAndFinish(ZVPopUpMNG.SHORT_DURATION);
    }

    public override void OnCancel() { }
    public override void Close() => PopUps.DismissPopUp();
}
