namespace Game.Career.Messages;

/// <summary>The player's first match for his country is next.</summary>
public sealed class Message_FIRST_SELECTION_SUMMON(MSG_Locations loc, string text = "", MSG_SOURCE source = MSG_SOURCE.AUTO)
    : Notice(MSG_Types.FIRST_TIME_SELECTION, loc, text, source)
{
    const int Told = -1;

    public override int CalculatePriority()
    {
        if (!Season.IsNationalTeamNext || Settings.Get(PlayerPrefKeys.FIRST_SELECTION_SUMMON, Told) == Told) return priority = NotDue;
        return IsForced ? Forced : priority = MessagesPriorities.FIRST_SELECTION_SUMMON;
    }

    public override void Generate()
    {
        Settings.Set(PlayerPrefKeys.FIRST_SELECTION_SUMMON, Told);
        messageText = Texts.Get("K_First_Selection_Game");
    }

    public override void Show()
    {
        Report(messageText);
        PopUps.ShowPersonPopUp(People.GuideCheers, Speech().SetParticles(true));
    }
}
