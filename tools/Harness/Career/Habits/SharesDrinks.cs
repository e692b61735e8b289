namespace Game.Testing;

/// <summary>He gives a drink's points to the first skill or relationship that takes them.</summary>
sealed class SharesDrinks : Habit
{
    static readonly string[] panels = ["Panel_EnergyAddSkills", "Panel_EnergyAddSocialRelations"];

    public override int Rank => Interruption;

    public override bool Act(Person person) =>
        panels.SelectMany(person.Find).FirstOrDefault() is { } panel
        && panel.All<Button>().Where(button => button.Name is "Button_Add" or "Button_Continue" && button.IsShown).Any(person.TryTap);
}
