namespace Game.Testing;

/// <summary>Now and then he looks at his calendar, and follows some line of the competitions as far as it leads.</summary>
sealed class BrowsesCompetitions : Errand
{
    const int MatchdaysBetweenLooks = 8;
    const string Pages = "Container_Info_Competition/";

    public override bool IsDue(Person person) => person.Matchdays % MatchdaysBetweenLooks == 0;

    public override void Do(Person person)
    {
        person.Tap("Button_Calendar");
        person.Tap("Container_Calendar/Button_Back");
        person.Tap("Button_Competitions");
        while (AnyEntry(person) is { } entry) person.Tap(entry);
        if (person.Sees(Pages + "Tab_Fixtures"))
        {
            person.Pause();
            person.TryTap("Container_Group_Header/Button_Next");
            person.Tap(Pages + "Tab_Fixtures");
            person.TryTap("Button_Top_Prev", "Button_Top_Next");
            person.TryTap(Pages + "Tab_Statistics");
        }
        person.Tap("Panel_Competitions/Button_Close");
    }

    static Button? AnyEntry(Person person)
    {
        person.Pause();
        var entries = person.View.OfType<Button>()
            .Where(button => button.Enabled && button.GetOrNone<ButtonCompetition>() is not null).ToList();
        return entries.Count == 0 ? null : entries[person.Whims.Whole(0, entries.Count)];
    }
}
