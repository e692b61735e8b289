using Game.Testing;

namespace Game.Qa;

/// <summary>The way round of the match test: choose a match, play it as a career would, read how it went, and choose the next.</summary>
public sealed class MatchTestScreens : Component
{
    [Child("Form")] readonly MatchTestForm form = null!;
    [Child("Result")] readonly MatchTestResult result = null!;

    /// <summary>Holds what belongs to one match only.</summary>
    SceneObject? extras;

    protected override void Started()
    {
        form.Played += KickOff;
        result.Continued += ShowForm;
        ZVGameManager.Instance.OnMatchUnloadCallback += ShowResult;
        PlayfabManager.Instance.Testing = true;
        PlayfabManager.Instance.Login(ShowForm);
    }

    void ShowForm()
    {
        // Each match begins with a new account's gems and energy.
        PlayfabManager.Instance.InitializeEverything(PlayerMNG.Instance.FetchCurrencyStatus);
        SoundMNG.Instance.PlayBackgroundMusic(SoundMNG.BackGroundMusic.MainMenu);
        result.Object.Active = false;
        form.Open();
    }

    /// <param name="handMade">None lets the game plan the match.</param>
    void KickOff(ZVEditorLauncher? handMade)
    {
        ZVGameManager.Instance.ConfigureNextMatch();
        MaterialsMNG.Instance.SetEquipaciones(MatchINFO.Encuentro!);
        MatchINFO.InitMatchHeader();
        extras = Object.Parent!.Add(new SceneObject("Extras"));
        if (handMade is not null) extras.Add(handMade);
        if (form.IsAutomatic) extras.Add<AutoPlayer>();
        ZVGameManager.Instance.StartMatch();
        Run(HideForm());
    }

    IEnumerator<Wait> HideForm()
    {
        yield return Wait.Until(() => LoadingScreenHelper.Instance.IsCovered);
        form.Object.Active = false;
    }

    void ShowResult()
    {
        extras?.Destroy();
        result.Show();
    }
}
