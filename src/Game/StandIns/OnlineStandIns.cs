namespace Game.Online;

/// <summary>What the online screens need of a card's face.</summary>
static class OnlineStandIns
{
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
