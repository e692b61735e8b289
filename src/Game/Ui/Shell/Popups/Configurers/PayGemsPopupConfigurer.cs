namespace Game.Ui.Shell;

/// <summary>The offer to pay for something with gems.</summary>
public sealed class PayGemsPopupConfigurer : GenericPopupConfigurer
{
    [Child("Container_Base/Button_Buy_Gems")] readonly Button gemsButton = null!;

    public override Button OKButton() => gemsButton;

    public override void SetConfig(PopUpConfig pconfig)
    {
        base.SetConfig(pconfig);
        Offer(gemsButton, OnOkClicked);
    }

    public void SetGemsPrice(int price) => gemsButton.Find<Label>("Label_Gems").Text = $"{price}";
}
