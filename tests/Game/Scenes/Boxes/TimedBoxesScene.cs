/*
 * Takes the free box through a refusal and then a real opening, and the goals box through
 * refilling and opening. A counter hung on the box manager's callback tells how many openings were
 * started, and the later checks build on its running total.
 */
using Tests.Economy;

namespace Tests.Visual;

/// <summary>The free box and the goals box, with a refused opening and two quick taps.</summary>
sealed class TimedBoxesScene : BoxScene
{
    protected override void Steps()
    {
        StartAtHome();
        var openings = 0;
        BoxManager.Instance.OnStartOpenCardBoxCallback += box => openings++;
        Tap("Button_GoalsBox");
        Expect(Texts.Get("K_Rewards_InfoGold"));
        Seconds(3);

        Step("the account refuses the free box");
        // Both handlers run once and must be hung on before the tap: the fault begins with the
        // opening and ends when it has failed, so later openings meet a working account.
        PlayfabManager.Instance.OnOpeningBox.Once(() => Career.Faults.Error = ServiceError.Broken);
        BoxManager.Instance.OnOpeningFailed.Once(() => Career.Faults.Error = 0);
        Tap("Button_FreeBox");
        Expect(Texts.Get("K_Error"));
        Check("the menu is back, and the box still due", () => Panel is null && RewardsMNG.Instance.QuickReward);
        Seconds(3);

        // No frame runs between these two calls, so the second comes as early as it can.
        RewardsGUI.Instance.OnRedBoxClick();
        RewardsGUI.Instance.OnRedBoxClick();
        TapThrough();
        Check("two quick taps gave one box", () => openings == 1 && Panel is null && !RewardsMNG.Instance.QuickReward);
        Picture("waiting");

        Hours(24);
        Seconds(2);
        Career.WinMatch(goals: 4);
        Expect("4/6");
        Picture("collecting");
        // 4 + 2 goals make the 6 that the box needs.
        Career.WinMatch(goals: 2);
        Seconds(1);
        Picture("ready");
        Tap("Button_GoalsBox");
        TapThrough();
        Check("the goals box waits again", () => openings == 2 && RewardsMNG.Instance is { SlowReward: false, GoalCounter: 0 });
    }
}
