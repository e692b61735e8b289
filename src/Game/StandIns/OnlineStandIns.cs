/*
 * Shows the guide's words as an ordinary popup, and has nothing to take away afterwards.
 */
namespace Game.Online;

/// <summary>What the online screens need of the guide.</summary>
static class OnlineStandIns
{
    extension(TutorialManager tutorial)
    {
        // Only the text is used, and the OK button dismisses the popup.
        [StandIn]
        public void ShowTutoGirl(int girlPosition, int textPosition, string text, float delay, bool dark) =>
            ZVPopUpMNG.Instance.ShowGirlPopUpOk(text, null, "K_Ok", _ => ZVPopUpMNG.Instance.DismissPopUp());

        // Ends at its first step, so a coroutine that waits for it goes straight on.
        [StandIn]
        public IEnumerator<Wait> HideTutoGirlOnTap(Action? callback, bool instant, float delay, float time)
        {
            yield break;
        }
    }
}
