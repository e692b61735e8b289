namespace Game.Testing;

/// <summary>When the badge shows, he collects every achievement that is ready. Energy waits there until he has room for it.</summary>
sealed class CollectsAchievements : Errand
{
    public override bool IsDue(Person person) => person.Sees("Button_Achiv/Notification");

    public override void Do(Person person)
    {
        person.Tap("Button_Achiv");
        person.Until("the list is there", () => person.Reaches("Container_Achievements/Button_Exit"));
        while (person.Find("Container_Collect").LastOrDefault(HasRoom)?.AboveOrNone<Button>() is { } row)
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

    static bool HasRoom(Widget reward) => AchievementsGUI.HasRoomFor(LogrosMNG.Instance.AchievementList
        .First(achievement => achievement.Completed && achievement.GetName() == reward.Find<Label>("Label_Title").Text));
}
