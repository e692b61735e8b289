namespace Game.Ui.Economy;

/// <summary>The tile that gives some energy for a sponsor's video, a few times between two matches.</summary>
public sealed class ShopEnergyVideoConfigurer : Component
{
    const string LogTag = "REWARDEDVID";

    [Child("Item_On")] readonly Widget containerEnabled = null!;
    [Child("Item_Off")] readonly Widget containerDisabled = null!;
    [Child("Item_On/Button_Video")] readonly Button videoButton = null!;
    [Child("Item_Off/Button_Video")] readonly Button buttonOff = null!;

    static int Watched
    {
        get => Settings.Get(PlayerPrefKeys.VIDEO_ENERGY_COUNT, 0);
        set => Settings.Set(PlayerPrefKeys.VIDEO_ENERGY_COUNT, value);
    }

    static PlayerMNG Player => PlayerMNG.Instance;

    public static ShopEnergyVideoConfigurer AddTo(SceneObject table)
    {
        var tile = table.Add<ShopEnergyVideoConfigurer>("Container_Energy_Video_Shop");
        tile.SetConfig();
        return tile;
    }

    public void SetConfig()
    {
        if (Watched < ZVValues.MAX_VIDEO_ENERGY) EnableVideoButton();
        else
        {
            DisableButton();
            // The grey button stays tappable, so that it can say why there is no video.
            buttonOff.Enabled = true;
            buttonOff.Tapped.Set(OnButtonVideoClick);
        }
    }

    public void EnableVideoButton()
    {
        videoButton.Tapped.Set(OnButtonVideoClick);
        (containerEnabled.Active, containerDisabled.Active) = (true, false);
    }

    public void DisableButton()
    {
        buttonOff.Enabled = false;
        (containerEnabled.Active, containerDisabled.Active) = (false, true);
    }

    public void OnButtonVideoClick()
    {
        if (!Player.HasRoomForEnergy(ZVValues.REWARDED_VIDEO_ENERGY)) ZVPopUpMNG.Instance.ShowFadeInFadeOutPopUp("K_FullEnergy", true);
        else if (Watched >= ZVValues.MAX_VIDEO_ENERGY)
        {
            ZVPopUpMNG.Instance.ShowFadeInFadeOutPopUp("K_MaxVideoPlay", false);
            SetConfig();
        }
        else AdsManager.Instance.WaitForRewardedVideo(GiveVideoReward, CancelledVideo, VideoNotAvailable);
    }

    static void GiveVideoReward()
    {
        Debugger.Log(LogTag, "ENERGY VIDEO RewardVideo");
        Watched++;
        EnergyPurchaseGUI.InstanceOrNone?.OnButtonClose();
        Player.UpdateEnergyPieces(ZVValues.REWARDED_VIDEO_ENERGY);
        PlayfabManager.Instance.RewardedVideoEnergy(Player.FetchEnergyStatus);
    }

    static void CancelledVideo() => Debugger.Log(LogTag, "PostMatchGUI CancelledVideo");
    static void VideoNotAvailable() => ZVPopUpMNG.Instance.ShowFadeInFadeOutPopUp("K_Error_Video", false);
}
