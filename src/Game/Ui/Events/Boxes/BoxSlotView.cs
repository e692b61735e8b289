using static Game.Economy.BoxSlotsMNG;

namespace Game.Ui.Events;

/// <summary>One slot of the home page, with a face for each state.</summary>
public sealed class BoxSlotView : Component
{
    const string BoxPicture = "Sprite_Box/Sprite_Box";

    [Child("Chest_Empty")] readonly Widget empty = null!;
    [Child("Button_Box_Locked")] readonly Button locked = null!;
    [Child("Button_Box_Locked/Label_BoxType")] readonly Label title = null!;
    [Child("Button_Box_Locked/Container_TapToUnlock")] readonly Widget free = null!;
    [Child("Button_Box_Locked/Container_Locked")] readonly Widget queued = null!;
    [Child("Button_Box_Unlocked")] readonly Button unlocking = null!;
    [Child("Button_Box_Unlocked/Base_Label_Num/Label_Time")] readonly Label timeLeft = null!;
    [Child("Button_Box_Unlocked/Label_Price")] readonly Label price = null!;
    [Child("Button_Box_Open")] readonly Button open = null!;

    Button[] Buttons => [locked, unlocking, open];

    public void OnTap(Action tapped)
    {
        foreach (var button in Buttons) button.Tapped.Set(tapped);
    }

    public void ShowState(SlotState state)
    {
        empty.Active = state == SlotState.EMPTY;
        locked.Active = state == SlotState.LOCKED;
        unlocking.Active = state == SlotState.UNLOCKED;
        open.Active = state is SlotState.OPEN or SlotState.READY;
    }

    /// <param name="mustWait">Another box is being unlocked.</param>
    public void ShowBox(BoxBase box, string unlockTime, bool mustWait)
    {
        foreach (var button in Buttons) button.Find<Picture>(BoxPicture).Source = box.SpriteName!;
        title.Key = $"K_Box_{box.BoxType}_Name";
        (free.Active, queued.Active) = (!mustWait, mustWait);
        (mustWait ? queued : free).Find<Label>("Label_Time").Text = unlockTime;
    }

    public void ShowCountdown(int seconds, int gems)
    {
        timeLeft.TickInUnits(TimeSpan.FromSeconds(seconds));
        price.Number = gems;
    }
}
