namespace Game.Ui.Events;

/// <summary>A closer look at an event's prize: all things of a pack, or one card with its values. Any tap closes it.</summary>
public sealed class ChallengeRewardInfo : Component
{
    [Child("Container_Info_Pack")] readonly Widget pack = null!;
    [Child("Container_Info_Pack/Table_Pack_Items")] readonly ListView packItems = null!;
    [Child("Container_Card_Info_Event")] readonly Widget cardInfo = null!;

    protected override void Created() => Get<Button>().Tapped += ClosePopUp;

    public void ClosePopUp() => Object.Active = false;

    public void ShowPack(FinalRewardData rewards) => Launch(pack, () =>
        packItems.Fill(rewards.Items, (cell, item) => ChallengePackItemInfoPopup.For(item.Type, item.Name).SettingReferences(cell)));

    public void ShowCard(string code) => Launch(cardInfo, () => cardInfo.Add<ChallengeCardsInfoPopup>().Show(code));

    /// <summary>A window is filled only the first time. After that it stays active under this panel.</summary>
    void Launch(Widget window, Action fill)
    {
        Object.Active = true;
        if (window.Active) return;
        window.Active = true;
        fill();
    }
}
