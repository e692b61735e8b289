namespace Game.Career.Messages;

/// <summary>Every tenth match the sponsors say if they miss luxury or fans.</summary>
public sealed class Message_SPONSOR(MSG_Locations loc, string text = "", MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Notice(MSG_Types.SPONSOR, loc, text, source)
{
    const int MatchesBetweenWarnings = 10;
    const string StyleLow = "K_Messages_SponsorStyleLow", FansLow = "K_Messages_SponsorFansLow";

    public override int CalculatePriority()
    {
        if (IsForced)
        {
            messageText = Texts.Get(Complaint() ?? StyleLow);
            return Forced;
        }
        if (WasShownLast || Season.PartidosAcumulados % MatchesBetweenWarnings != 0 || Complaint() is not { } key) return priority = NotDue;
        messageText = Texts.Get(key);
        return priority = MessagesPriorities.SPONSOR;
    }

    public override void Show()
    {
        NoteShown();
        Report(messageText);
        Say(People.Sponsor, "K_Sponsor");
    }

    static string? Complaint()
    {
        var need = PatrocinadoresMNG.Instance.Expectation;
        return Relations.getFansValue < need ? FansLow : LujoMNG.Instance.getSumaLujoComprados() < need ? StyleLow : null;
    }
}
