namespace Game.Testing;

/// <summary>When the badge shows, he collects every achievement that is ready.</summary>
sealed class CollectsAchievements : Errand
{
    public override bool IsDue(Person person) => person.Sees("Button_Achiv/Notification");

    public override void Do(Person person)
    {
        person.Tap("Button_Achiv");
        person.Until("the list is there", () => person.Reaches("Container_Achievements/Button_Exit"));
        while (person.Find("Container_Collect").LastOrDefault()?.AboveOrNone<Button>() is { } row)
        {
            var collected = CollectedSteps;
            person.Until("an achievement is collected", () =>
            {
                person.Tap(row);
                return CollectedSteps > collected;
            });
            person.Pause(1);
        }
        person.Tap("Container_Achievements/Button_Exit");
    }

    static int CollectedSteps => LogrosMNG.Instance.AchievementList
        .Sum(achievement => achievement.CurrentStep + (achievement.Finished ? 1 : 0));
}
