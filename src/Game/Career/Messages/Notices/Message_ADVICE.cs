namespace Game.Career.Messages;

/// <summary>A tip. Beginners get many, and simple ones.</summary>
public sealed class Message_ADVICE(MSG_Locations loc, string text = "", MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Notice(MSG_Types.ADVICE, loc, text, source)
{
    public const int FirstSeasonedLevel = 3;
    const int Tips = 22, FirstBusyMatch = 4, LastBusyMatch = 9;

    static readonly int[] forBeginners = [1, 2, 5, 7, 12, 19, 20, 21, 22];

    public override int CalculatePriority()
    {
        if (IsForced) return Forced;
        var afterAnotherTip = !WasShownLast ? 0 : Player.Level switch { >= 5 => -100, >= 3 => -25, 2 => 0, _ => -5 };
        return priority = MessagesPriorities.ADVICE
            + Term(Math.Clamp(Player.Level, 1, 9), (1, 9), (40, -25))
            + Term(Math.Clamp(SkillsMNG.Instance.PlayerSkillsSum, 10, 50), (0, 50), (25, 0))
            + (Season.PartidosAcumulados is >= FirstBusyMatch and <= LastBusyMatch ? 10 : 0)
            + afterAnotherTip;
    }

    public override void Generate()
    {
        var tips = Player.Level >= FirstSeasonedLevel ? Enumerable.Range(1, Tips) : forBeginners;
        messageText = Texts.Get(ToldTexts.Pick(tips.Select(tip => $"K_Msg_consejo{tip}")));
    }

    public override void Show()
    {
        NoteShown();
        Report(messageText);
        Say(People.Guide, "K_Advice");
    }
}
