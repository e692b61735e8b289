namespace Game.Career.Messages;

/// <summary>Somebody, the partner if there is one, helps a tired player back on his feet.</summary>
public sealed class Message_FREE_ENERGY(MSG_Locations loc, string text = "", int energy = 4, MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Message_Base(MSG_Types.FREE_ENERGY, loc, text, source)
{
    const int Stories = 5, RestedAt = 16;

    public override int CalculatePriority()
    {
        if (DrinksManager.Instance.EnergyBuffActive) return priority = NotDue;
        if (IsForced) return Forced;
        var pieces = Player.getEnergyPieces();
        return priority = WasShownLast ? 2 * NotDue : MessagesPriorities.FREE_ENERGY
            + Term(Relations.getGirlfriend, (0, 100), (0, 20))
            + Term(pieces, (0, 20), (25, -50))
            + Term(Player.Level, (1, 10), (15, -25))
            + (pieces >= RestedAt ? NotDue : 0)
            + Chance();
    }

    public override void Generate()
    {
        var story = AnyText(Relations.HasGirlfriend() ? "K_GirlfriendEnergy" : "K_Msg_regalar_energia", Stories);
        messageText = $"{story}\n{Texts.Get("K_Msg_subirnrg")}".Replace("$value ", "");
    }

    public override void Show()
    {
        NoteShown();
        Report($"FREE ENERGY: {messageText} energy: {energy}");
        var popup = PopUps.ShowBarPopupOk(messageText, "K_FreeEnergyTitle", Ok, PopUpBarConfig.ENERGY, OnPopUpButton);
        if (Relations.HasGirlfriend()) popup.SetSpeaker(PopUpBar.SpeakerOf(RelacionesMNG.GIRLFRIEND));
    }

    public override void OnAccept()
    {
        if (locked) return;
        base.OnAccept();
        Payout.Energy(energy);
        LingerAndFinish();
    }

    public override void OnCancel() { }
    public override void Close() => locked = false;
}
