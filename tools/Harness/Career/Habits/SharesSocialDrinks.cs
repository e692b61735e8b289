namespace Game.Testing;

sealed class SharesSocialDrinks : Habit
{
    const string Panel = "Panel_EnergyAddSocialRelations";

    public override int Rank => Interruption;

    public override bool Act(Person person) =>
        person.Find(Panel).FirstOrDefault() is { } panel
        && panel.All<Button>().Where(button => button.Name is "Button_Add" or "Button_Continue" && button.IsShown).Any(person.TryTap);
}
