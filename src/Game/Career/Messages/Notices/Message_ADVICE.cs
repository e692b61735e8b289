namespace Game.Career.Messages;

/// <summary>A tip. Beginners get many, and simple ones.</summary>
public sealed class Message_ADVICE(MSG_Locations loc, string text = "", MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Notice(MSG_Types.ADVICE, loc, text, source)
{
    public const int FirstSeasonedLevel = 3;
    const int Tips = 22, MatchesBeforeBootsTips = 9, FirstMatches = 4;

    static readonly int[] aboutBoots = [5, 22, 5], basics = [1, 2, 5, 7, 12, 19, 20], always = [21, 22];

    public override int CalculatePriority()
    {
        if (IsForced) return Forced;
        var afterAnotherTip = !WasShownLast ? 0 : Player.Level switch { >= 5 => -100, >= 3 => -25, 2 => 0, _ => -5 };
        return priority = MessagesPriorities.ADVICE
            + Term(Math.Clamp(Player.Level, 1, 9), (1, 9), (40, -25))
            + Term(Math.Clamp(SkillsMNG.Instance.PlayerSkillsSum, 10, 50), (0, 50), (25, 0))
            + (Season.PartidosAcumulados is >= FirstMatches and <= MatchesBeforeBootsTips ? 10 : 0)
            + afterAnotherTip;
    }

    public override void Generate()
    {
        var tip = Player.Level >= FirstSeasonedLevel ? Dice.Whole(1, Tips + 1) : Dice.Pick(BeginnersTips());
        messageText = Texts.Get($"K_Msg_consejo{tip}");
    }

    public override void Show()
    {
        NoteShown();
        Report(messageText);
        Say(People.Guide, "K_Advice");
    }

    static int[] BeginnersTips()
    {
        var (skills, matches) = (SkillsMNG.Instance, Season.PartidosAcumulados);
        var hasPoorBoots = InventoryManager.Instance.EquippedBoots is not { CurrentLevel: > 2 } && matches >= MatchesBeforeBootsTips;
        var needsBasics = (skills.GetSkillsWithoutItems() >= 20 && skills.PlayerSkillsSum >= 30) || matches < FirstMatches
            || Dice.Whole(0, 2) == 0;
        return [.. hasPoorBoots ? aboutBoots : [], .. needsBasics ? basics : [], .. always];
    }
}
