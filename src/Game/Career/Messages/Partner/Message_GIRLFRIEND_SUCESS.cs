namespace Game.Career.Messages;

/// <summary>A single player meets somebody. Without enough luxury nothing comes of it.</summary>
public sealed class Message_GIRLFRIEND_SUCESS(MSG_Locations loc, string text = "", MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Message_GIRLFRIEND_FAIL(loc, text, source)
{
    const int FirstImpression = 50, NoBreak = -1;
    const float ChanceOfMeeting = 0.2f;

    /// <summary>She is interested.</summary>
    public bool success { get; private set; }

    public override int CalculatePriority()
    {
        var meets = IsForced
            || ((!WasShownLast || Scheduler.swTesting) && Relations.getGirlfriend < 1 && Dice.Fraction() <= ChanceOfMeeting);
        var luxury = LujoMNG.Instance.getSumaLujoComprados();
        success = meets && IsInteresting;
        messageText = Texts.Get(success ? "K_MessagesGirlfriendInterested" : "K_MessagesGirlfriendNotInterested");
        priority = meets ? MessagesPriorities.GIRLFRIEND_SUCESS + Chance() + luxury + (IsHeartbroken ? NotDue : 0) : NotDue;
        return IsForced ? Forced : priority;
    }

    static bool IsInteresting => LujoMNG.Instance.getSumaLujoComprados() >= ZVValues.GIRLFRIEND_MIN_LUXURY;

    /// <summary>In one sentence, for a single player.</summary>
    public static string TellWhatItTakes() =>
        Texts.Get(IsInteresting ? "K_Partner_Soon" : "K_Partner_WantLifestyle")
            .Replace("$num", $"{ZVValues.GIRLFRIEND_MIN_LUXURY:0}").Replace("$now", $"{LujoMNG.Instance.getSumaLujoComprados()}");

    static bool IsHeartbroken => Settings.Get(PlayerPrefKeys.GF_BREAK_FIXTURE, NoBreak) is var match and not NoBreak
        && Season.PartidosAcumulados < match + RelacionesMNG.GIRLFRIEND_WAIT_TIME;

    public override void Show()
    {
        NoteShown();
        Report(messageText);
        if (!success) base.Show();
        else PopUps.ShowRelationPopUpBarImageOkAndCancel(
            messageText, "K_Yes", "K_No", "Girlfriend_01", Relations.GetRandomGirlfriendSpriteName(),
            RelacionesMNG.GIRLFRIEND, OnPopUpButton);
    }

    public override void OnCancel()
    {
        PopUps.DismissPopUp();
        Scheduler.NewGirlfriend = false;
        base.OnCancel();
    }

    protected override void GoOn()
    {
        if (!success)
        {
            base.GoOn();
            return;
        }
        Relations.IncrementarRelacionPorMensaje(RelacionesMNG.GIRLFRIEND, FirstImpression);
        Scheduler.NewGirlfriend = true;
        LingerAndFinish(ZVPopUpMNG.SHORT_DURATION);
    }
}
