namespace Game.Testing;

/// <summary>He opens one of the places that no other errand needs, a different one each time, and tries some of its buttons.</summary>
sealed class LooksAround : Errand
{
    const int MatchdaysBetweenLooks = 2, ButtonsTried = 5;

    static readonly string[][] ways =
    [
        ["Button_User"], ["Button_Settings", "Button_Help"], ["Button_TeamInfo"], ["Button_User", "Tab_Appearance"],
        ["Button_Settings", "Button_Options"], ["Button_Add"], ["Progress_Bar_Energy_Heart_01"], ["Container_Resp/Button_Events"],
        ["Container_Resp/Button_Shop"], ["Button_Competitions"], ["Container_Resp/Button_Training"],
    ];

    int looks;

    public override bool IsDue(Person person) => person.Matchdays % MatchdaysBetweenLooks == 1;

    public override void Do(Person person)
    {
        var way = ways[looks++ % ways.Length];
        person.Tap(way[0]);
        person.Pause(1);
        // A message that comes late may have closed what he has just opened.
        if (person.TryTap(way[1..])) person.Pause(1);
        for (var i = 0; i < ButtonsTried && !Life.IsOnHome(person); i++)
        {
            if (!person.Act(leastRank: Habit.Interruption) && person.AnyButton() is { } button) person.TryTap(button);
            person.Pause(1);
        }
    }
}
