using static Game.Economy.ChallengeData;

namespace Game.Ui.Events;

/// <summary>What the list's rows and the popups show alike.</summary>
static class ChallengeLook
{
    const string PackPicture = "PackPago02", PlainGround = "Burst_Rare", PlainPicture = "Item_Cup_02";

    public static string Money(ChallengeData data) => data.IsPaidWithSoftCoins ? "Icon_Coin" : "Icon_Gem";
    public static string AtWins(int wins) => Texts.Get("K_AtXWins").Replace("$value", $"{wins}");
    public static string GroundOf(ChallengeData data) => $"{(data.Ground == "" ? PlainGround : data.Ground)} cover";

    /// <summary>Fills an "EventIcon": the event's picture, with the marks of its kind and its holiday.</summary>
    public static void ShowIcon(SceneObject icon, ChallengeData data)
    {
        var (own, downloaded) = (icon.Find<Picture>("Icon_Picture"), icon.Find<Picture>("Icon_Downloaded"));
        own.Source = data.Picture == "" ? PlainPicture : data.Picture;
        if (data.IsDownloadedImage())
            ChallengeMNG.Instance.Run(data.GrabDownloadImage(texture =>
            {
                if (icon.Exists()) (own.Active, downloaded.Active, downloaded.Texture) = (false, true, texture);
            }));
        icon.Find<Picture>("Icon_Event").Source = data.GetNameIconEvent();
        icon.Find("Icon_Halloween").Active = data.HolidayType == HolidayEType.HALLOWEEN;
        icon.Find("Icon_Christmas").Active = data.HolidayType == HolidayEType.CHRISTMAS;
    }

    /// <summary>Shows the one of a row's two heads that fits, and gives it back.</summary>
    public static SceneObject ShowHead(SceneObject look, ChallengeData data)
    {
        look.Find<Picture>("Ground").Source = GroundOf(data);
        (look.Find("Base_Time").Active, look.Find("Base_NoTime").Active) = (!data.IsNeverEnd, data.IsNeverEnd);
        var head = look.Find(data.IsNeverEnd ? "Base_NoTime" : "Base_Time");
        head.Find<Label>("Label_Event_Name").Text = data.Name;
        if (data.IsNeverEnd) return head;
        var isComing = data.BeginChallengeDate > ChallengeMNG.Instance.ChallengeInfoState.Now && !data.IsEnableChallenge;
        (head.Find("Container_Time_StartIn").Active, head.Find("Container_Time_EndsIn").Active) = (isComing, !isComing);
        if (isComing) CountDown(head.Find<Label>("Container_Time_StartIn/Label_TimeStartIn"), data.BeginChallengeDate);
        else CountDown(head.Find<Label>("Container_Time_EndsIn/Label_TimeEndsIn"), data.EndChallengeDate);
        return head;
    }

    /// <summary>Has a label count down to a date, for as long as the label exists.</summary>
    public static void CountDown(Label label, DateTime date) => label.GetOrAdd<DateCountdown>().CountTo(date);

    /// <summary>Fills an "EventPrize" with what winning every stage brings.</summary>
    public static void ShowFinalReward(SceneObject prize, ChallengeData data) =>
        (prize.Find<Picture>("Item").Source, prize.Find<Label>("Label_Item").Text) = data.AreALotOfRewards()
            ? (PackPicture, Texts.Get("K_Challenge_Pack").Replace("$value", $"{data.CountFinalRewardsJson()}"))
            : ChallengePackItemInfoPopup.For(data.FinalRewardType, ChallengeRewards.GetNameRewards(data)).Look;

    public static CardBase CardOf(string code) => CardsManager.Instance.CardsDictionary[code];

    /// <summary>The bare card, without his own level and copies.</summary>
    public static void ShowCard(SceneObject host, string code)
    {
        var face = InventoryCardConfigurer.Make(host, CardOf(code));
        face.SetDetailsConfig(CardOf(code), false);
        face.Find("Button_Item/Container_Level").Active = face.Find("Progress_Bar_Upgrade").Active = false;
        face.Get<Widget>().TakesTouches = false;
    }
}
