namespace Game.Career.Messages;

/// <summary>Asks the player to follow the game on the social network.</summary>
public sealed class Message_FACEBOOK_LIKE(MSG_Locations loc, int p_coinReward = LinkRequest.UsualReward)
    : LinkRequest(MSG_Types.LIKEFACEBOOK, loc, p_coinReward)
{
    protected override string ShownKey => PlayerPrefKeys.USER_LIKES_FB;
    protected override int BasePriority => MessagesPriorities.FACEBOOK_LIKE;

    protected override bool OpenPage() => FacebookMNG.AskForLike();

    protected override GenericPopupConfigurer OpenPopUp() =>
        PopUps.ShowPopUpFacebookLike(WithReward("K_FacebookLike"), "K_FollowUsOnFacebook", OnPopUpButton);

    protected override Button? ButtonOf(GenericPopupConfigurer popup) => popup.LikeButton();
}
