namespace Game.Career.Messages;

/// <summary>Something of the player's is about to break. Accepting leads to the shop.</summary>
public sealed class Message_REPAIRLUXURY(MSG_Locations loc, string text = "", string pluxuryname = "", MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Message_Base(MSG_Types.REPAIR_LUXURY, loc, text, source)
{
    string luxuryName = pluxuryname;

    public override int CalculatePriority() =>
        priority = NotDue + (LujoMNG.Instance.CheckRepararLujo(out luxuryName) ? MessagesPriorities.REPAIR_LUXURY : 0);

    public override void Generate() => messageText = Texts.Get("K_Msg_Lujo_Roto");

    public override void Show()
    {
        Report(messageText);
        var sprite = NameToSpritesAndLocatizationDB.getSpriteName(luxuryName) ?? "";
        PopUps.ShowPopUpImageOkAndCancel(messageText, "K_RepairLuxury", Ok, Cancel, sprite, ZVPopUpMNG.AtlasID.LUXURY, OnPopUpButton);
    }

    public override void OnAccept()
    {
        base.OnAccept();
        Outing.ToLuxuryShop();
        DismissAndFinish();
    }

    public override void OnCancel()
    {
        base.OnCancel();
        DismissAndFinish();
    }
}
