namespace Game.Career.Messages;

/// <summary>Explains that skills can be lost. Its own priority never gets it shown.</summary>
public sealed class Message_SKILLS_FIRST_TIME_WARNING() : Notice(MSG_Types.SKILLS, MSG_Locations.PREMATCH)
{
    public override int CalculatePriority() => priority = NotDue;
    public override void Generate() => messageText = Texts.Get("K_Advice_SkillLost");

    public override void Show()
    {
        Settings.Set(PlayerPrefKeys.FIRST_SKILL_LOST_ADVICE, 1);
        Say(People.Guide, "K_Advice");
    }
}
