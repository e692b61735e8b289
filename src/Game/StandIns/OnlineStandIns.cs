namespace Game.Online;

/// <summary>What the online screens need of the guide and of a card's face.</summary>
static class OnlineStandIns
{
    extension(TutorialManager tutorial)
    {
        [StandIn]
        public void ShowTutoGirl(int girlPosition, int textPosition, string text, float delay, bool dark) =>
            ZVPopUpMNG.Instance.ShowGirlPopUpOk(text, null, "K_Ok", _ => ZVPopUpMNG.Instance.DismissPopUp());

        [StandIn]
        public IEnumerator<Wait> HideTutoGirlOnTap(Action? callback, bool instant, float delay, float time)
        {
            yield break;
        }
    }

    extension(InventoryCardConfigurer face)
    {
        [StandIn]
        public void SetProfileConfig(CardBase card, int level)
        {
            face.SetHomeConfig(card);
            face.Find("Progress_Bar_Upgrade").Active = false;
            face.Find<Label>("Button_Item/Container_Level/Label_Level").Text = $"{Texts.Get("K_Level")} {level}";
        }
    }
}
