namespace Game.Testing;

/// <summary>When the badge shows, he collects every achievement that is ready. Energy waits there until he has room for it.</summary>
sealed class CollectsAchievements : Errand
{
    const string Energy = "Label_Num_02";

    public override bool IsDue(Person person) => person.Sees("Button_Achiv/Notification");

    public override void Do(Person person)
    {
        person.Tap("Button_Achiv");
        person.Until("the list is there", () => person.Reaches("Container_Achievements/Button_Exit"));
        while (person.Find("Container_Collect").LastOrDefault(HasRoom)?.AboveOrNone<Button>() is { } row)
        {
            person.Tap(row);
            person.Pause(1);
        }
        person.Tap("Container_Achievements/Button_Exit");
    }

    static bool HasRoom(Widget reward) => !reward.Find(Energy).Active || !PlayerMNG.Instance.HasMaxEnergy();
}
