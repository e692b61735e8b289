using Tests.Services;

namespace Tests.Visual;

/// <summary>A player closes one video early and gets nothing. He watches the next to its end and gets his energy.</summary>
sealed class SponsorSpotScene : VisualScene
{
    readonly List<string> answers = [];

    protected override void Steps()
    {
        var account = Use(new AccountGame());
        AccountGame.Facade.OnMatchStarted(3, 500, isTutorial: false);
        account.ReadAgain();
        var energy = AccountGame.Player.getEnergyPieces();

        AskForVideo();
        Seconds(2);
        Picture("tall");
        Running.Press(Key.Escape);
        Seconds(5);
        Check("closing gives nothing", () => answers is ["cancel"] && AccountGame.Player.getEnergyPieces() == energy);

        Resize(1280, 720);
        AskForVideo();
        Seconds(4.5f);
        Picture("wide");
        Check("nothing comes before the end", () => answers.Count == 1);
        Seconds(1);
        Window.Restored.Raise();
        Seconds(1);
        Check("watching gives energy, once", () => answers is ["cancel", "success"] && AccountGame.Player.getEnergyPieces() > energy);
        Check("one video is counted", () => Settings.Get("VIDEO_COUNT", 0) == 1);
    }

    void AskForVideo() => AdsManager.Instance.RewardedVideo(() =>
    {
        answers.Add("success");
        AccountGame.Facade.RewardedVideoEnergy(() => AccountGame.Player.FetchEnergyStatus());
    }, () => answers.Add("cancel"), () => answers.Add("error"));
}
