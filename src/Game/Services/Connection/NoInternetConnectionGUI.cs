namespace Game.Services;

/// <summary>An overlay that waits for the connection without holding the game: an icon, and after a while a button to try again.</summary>
public sealed class NoInternetConnectionGUI : Component
{
    /// <summary>Seconds of game time.</summary>
    const float WAIT_UNTIL_SHOW_TRY_AGAIN = 2, WAIT_UNTIL_RECONNECT = 0.5f;

    [Child("Container_NoInternetTryAgain")] readonly SceneObject ContainerNoInternetTryAgain = null!;
    [Child("Container_NoInternetIcon")] readonly SceneObject ContainerNoInternetIcon = null!;
    [Child("Container_NoInternetTryAgain/Button_RetryConnection")] readonly Button retry = null!;

    protected override void Started()
    {
        retry.Tapped += CheckInternetUntilConnect;
        ShowRetry(false);
        CallAfter(WAIT_UNTIL_SHOW_TRY_AGAIN, () => ShowRetry(true));
    }

    public void CheckInternetUntilConnect()
    {
        StopRoutines();
        Run(ConnectionStatusMNG.Instance.CheckUntilInternetConnectionAvailable(WAIT_UNTIL_RECONNECT, isConnected =>
        {
            if (isConnected && !IsDestroyed) Hide();
        }));
    }

    public void Hide() => NoInternetConnectionMNG.Instance.HideNoInternetPopup();

    void ShowRetry(bool isShown) => (ContainerNoInternetTryAgain.Active, ContainerNoInternetIcon.Active) = (isShown, !isShown);
}
