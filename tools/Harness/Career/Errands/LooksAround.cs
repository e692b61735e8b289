namespace Game.Testing;

/// <summary>He opens one of the places that no other errand needs, a different one each time, and tries some of its buttons.</summary>
sealed class LooksAround : Errand
{
    const int MatchdaysBetweenLooks = 2, ButtonsTried = 5;
    const string Shop = "Container_Resp/Button_Shop", Social = "Container_Resp/Button_Social";
    const string Career = "Container_Data_Top/Button_Career", TabBar = "Container_Resp";

    /// <summary>The buttons that lead there from Home, in their order.</summary>
    static readonly string[][] ways =
    [
        ["Button_User"], ["Button_Settings", "Button_Help"], [Shop, "Tab_Resources"], ["Button_TeamInfo"],
        ["Button_User", "Tab_Appearance"], [Shop, "Tab_Energy"], ["Button_Settings", "Button_Options"], ["Button_Add"],
        [Shop, "Tab_Luxury", "Button_Toggle"], ["Progress_Bar_Energy_Heart_01"], ["Container_Resp/Button_Events"], [Shop, "Tab_Coins"],
        [Career, "Tab_Profile", "Button_Next"], ["Button_Competitions"], ["Container_Resp/Button_Training"], [Career, "Tab_Sponsors"],
        [Social], [Social, "Button_Casino", "Button_BlackJack", "Container_UserCoins/Container_Coin"],
    ];

    int looks;

    public override bool IsDue(Person person) => person.Matchdays % MatchdaysBetweenLooks == 1;

    public override void Do(Person person)
    {
        var way = ways[looks++ % ways.Length];
        person.Tap(way[0]);
        person.Pause(1);
        // A message that comes late may have closed what he has just opened.
        foreach (var _ in way[1..].TakeWhile(step => person.TryTap(step))) person.Pause(1);
        for (var i = 0; i < ButtonsTried && !Life.IsOnHome(person); i++)
        {
            if (!person.Act(leastRank: Habit.Interruption) && person.AnyButton(StaysHere) is { } button) person.TryTap(button);
            person.Pause(1);
        }
    }

    static bool StaysHere(Button button) => !button.Path.Contains(TabBar, StringComparison.Ordinal);
}
