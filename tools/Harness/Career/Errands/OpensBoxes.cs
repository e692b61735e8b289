namespace Game.Testing;

/// <summary>He opens a box that is ready, and starts the clock of the next one.</summary>
sealed class OpensBoxes : Errand
{
    static string? ReadyBox(Person person) => person.Sees("Button_Box_Open") ? "Button_Box_Open"
        : RewardsMNG.Instance.IsGoalsBoxDue ? "Button_GoalsBox"
        : RewardsMNG.Instance.QuickReward ? "Button_FreeBox" : null;

    static bool CanUnlock(Person person) => person.Sees("Button_Box_Locked") && !person.Sees("Button_Box_Unlocked");

    public override bool IsDue(Person person) =>
        !TutorialManager.Instance.PlayingTutorial && (ReadyBox(person) is not null || CanUnlock(person));

    public override void Do(Person person)
    {
        if (CanUnlock(person))
        {
            person.Tap("Button_Box_Locked");
            person.Tap("Button_StartUnlock");
            // The slots take no two taps in a third of a second.
            person.Pause();
        }
        if (ReadyBox(person) is not { } box) return;
        person.Tap(box);
        person.Until("the box is there", () => person.Sees(nameof(RewardsPanel)));
        person.Until("the box is empty", () =>
        {
            if (person.Sees("RewardsPanel/Label_Continue")) person.TapAt();
            return !person.Sees(nameof(RewardsPanel));
        });
        if (box == "Button_Box_Open") person.Deeds.WonBoxesOpened++;
    }
}
