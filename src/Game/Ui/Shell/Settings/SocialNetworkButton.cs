namespace Game.Ui.Shell;

/// <summary>The settings' button that logs in to the social network or out of it. It is hidden while the game has no network.</summary>
public sealed class SocialNetworkButton : Component
{
    const string LogTag = "FACEBOOK";

    [Child("Container_Connect")] readonly SceneObject connect = null!;
    [Child("Container_Connected")] readonly SceneObject connected = null!;

    protected override void Created() => Get<Button>().Tapped += OnButtonFacebook;
    protected override void Enabled() => ShowLoginState();

    public void OnButtonFacebook()
    {
        Debugger.Log(LogTag, "Botón FB en de opciones");
        if (FacebookMNG.IsLoggedIn()) FacebookMNG.Logout();
        else FacebookMNG.LogInSettings(OnLoggedIn);
        ShowLoginState();
    }

    void OnLoggedIn()
    {
        Debugger.Log(LogTag, "Login completado desde opciones");
        ShowLoginState();
    }

    void ShowLoginState() => (connected.Active, connect.Active) = (FacebookMNG.IsLoggedIn(), !FacebookMNG.IsLoggedIn());
}
