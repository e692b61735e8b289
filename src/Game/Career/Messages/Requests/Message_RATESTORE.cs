namespace Game.Career.Messages;

/// <summary>Asks for a rating in the store.</summary>
public sealed class Message_RATESTORE(MSG_Locations loc, int p_coinReward = LinkRequest.UsualReward)
    : LinkRequest(MSG_Types.RATESTORE, loc, p_coinReward)
{
    /// <summary>Empty while the game is in no store.</summary>
    public string StorePage { get; init; } = "";

    protected override string ShownKey => PlayerPrefKeys.USER_RATED_APP;
    protected override int BasePriority => MessagesPriorities.RATE_STORE;

    protected override bool OpenPage() => StorePage != "" && Device.OpenLink(StorePage);

    protected override GenericPopupConfigurer OpenPopUp() =>
        PopUps.ShowPopUpRateApp(WithReward("K_MessageRateApp"), "K_RateAppMessageTitle", OnPopUpButton);

    protected override Button? ButtonOf(GenericPopupConfigurer popup) => popup.RateButton();
}
