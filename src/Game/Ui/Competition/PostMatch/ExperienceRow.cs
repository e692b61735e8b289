namespace Game.Ui.Competition;

/// <summary>The level circle after a match: it takes the match's experience once, and celebrates a new level.</summary>
public sealed class ExperienceRow : Component
{
    const float Percent = 100;

    public Template pLevelUp = null!;

    [Child(".")] readonly LevelCircleProgressBarUpdater levelUpdater = null!;
    [Child("Container_Target")] readonly Widget ctLevel = null!;
    [Child("Container_Target/Label_Num_Target")] readonly Label change = null!;
    [Child("Container_Target/Radial_Fill_Target")] readonly Meter target = null!;

    /// <summary>What the page goes on with once a new level has been celebrated.</summary>
    Action whenCelebrated = () => { };
    bool isCelebrated;

    public bool levelAdded { get; private set; }
    public bool HasRisen { get; private set; }
    static PlayerMNG Player => PlayerMNG.Instance;

    public void Open(Action whenCelebrated)
    {
        this.whenCelebrated = whenCelebrated;
        GUIUpdatersMNG.Instance.Suscribe(levelUpdater);
        levelUpdater.OnPostMatchLevelUpdaterCallback += ShowNewLevelPopUp;
    }

    /// <summary>A new level is celebrated also when the player goes on before the circle is full.</summary>
    public void Close()
    {
        if (HasRisen && !isCelebrated) ShowAtOnce();
        GUIUpdatersMNG.Instance.Unsuscribe(levelUpdater);
    }

    /// <summary>Returns how many seconds the circle will run.</summary>
    public float Apply()
    {
        if (levelAdded) return 0;
        levelAdded = true;
        var (gain, level) = (MatchINFO.Experience, Player.getLevel());
        var levelTime = SecondsFor(gain);
        ShowChange(gain);
        Player.UpdateExperience(gain, "Match", false);
        HasRisen = Player.getLevel() != level;
        return levelTime;
    }

    public void ShowAtOnce()
    {
        if (HasRisen) target.Show(0);
        levelUpdater.SetValue();
    }

    float SecondsFor(int experience) =>
        Math.Min((float)experience / Player.getMaxExperience() * Percent * levelUpdater.unitDuration, GUIUpdatersMNG.Instance.BaseDuration);

    void ShowChange(int gain)
    {
        ctLevel.Active = true;
        change.Text = $"{gain:+0;-0;0} {Texts.Get("K_Exp")}";
        change.Tint = ChangeColors.OfText(gain);
        if (gain == 0) return;
        target.Show(Math.Max(0f, gain) / Player.getMaxExperience() + Player.getExperiencePercent() / Percent);
        target.Tint = ChangeColors.OfBar(gain).First;
    }

    void ShowNewLevelPopUp(LevelCircleProgressBarUpdater pupdater)
    {
        if (isCelebrated) return;
        isCelebrated = true;
        var popup = Object.AboveOrNone<PostMatchGUI>()!.panelPostMatch.Add(pLevelUp).Get<PostMatchLevelUpGUI>();
        popup.SubirNivel();
        popup.OnLevelUpPopupFinishedCallback += OnBackFromLevelUpPopup;
    }

    void OnBackFromLevelUpPopup()
    {
        levelUpdater.OnPostMatchLevelUpdaterCallback -= ShowNewLevelPopUp;
        if (levelUpdater.ForceSet || !Object.ActiveInHierarchy)
        {
            whenCelebrated();
            return;
        }
        levelUpdater.ResetValue();
        target.Show(0);
        levelUpdater.DoLerp(Player.getExperience(), Player.getMaxExperience(), Player.getLevel());
        CallAfter(SecondsFor(Player.getExperience()), DelayedSocialUpdaters);
    }

    void DelayedSocialUpdaters() => whenCelebrated();
}
