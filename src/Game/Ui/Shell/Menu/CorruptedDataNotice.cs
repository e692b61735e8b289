namespace Game.Ui.Shell;

/// <summary>Keeps the player waiting while a healthy copy of his career is looked for. Without one the game starts afresh.</summary>
public sealed class CorruptedDataNotice : Component
{
    const float SearchSeconds = 10;

    Routine? search;

    static ZVPopUpMNG PopUps => ZVPopUpMNG.Instance;

    public void Show()
    {
        if (search is not { IsRunning: true }) search = Run(CheckCorruptedData());
    }

    static IEnumerator<Wait> CheckCorruptedData()
    {
        var notice = PopUps.ShowPopUpOk("K_CorruptedData", "K_Error", "K_Ok", null)!;
        notice.DisableButtons();
        var end = Clock.Game + SearchSeconds;
        yield return Wait.Until(() => !PlayerMNG.Instance.CorruptedData || Clock.Game >= end);
        PopUps.Withdraw(notice.Object);
        if (PlayerMNG.Instance.CorruptedData) PopUps.ShowPopUpOk("K_NoBackup", "K_Error", "K_Ok", OnPopUpButtonReset);
    }

    static void OnPopUpButtonReset(PopUpButtons button)
    {
        PopUps.DismissPopUp();
        ZVGameManager.Instance.LaunchReloadGlobalPersistant(ZVGameManager.MainMenuScene);
    }
}
