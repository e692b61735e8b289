namespace Game.Ui.Shell;

/// <summary>One skill with its cards as a bar out of 100.</summary>
/// <param name="name">Begins the keys under which its two values are saved.</param>
public abstract class TrainingProgressBarUpdater(string name, UpdaterCategory category) : ProgressBarUpdater(name + "Train", category)
{
    const float TintLingersSeconds = 0.1f;

    ShownSkill kept = ShownSkill.Unseen;

    /// <summary>Every change takes unitDuration.</summary>
    public bool fixedDuration { get; set; }
    /// <summary>A second bar, which jumps to the value and does not move.</summary>
    public Meter? progressBarSkill { get; set; }
    public bool homeTrainingDoubleBar { get; set; }

    protected static SkillsMNG Skills => SkillsMNG.Instance;
    protected override string BarName => "Progress_Train_Fill";
    string trainingSkillKey => name + "Skill";

    public override int GetValue() => 0;
    public abstract override float GetFloatValue();
    public virtual float GetTrainingSkill() => GetFloatValue();

    public override void UpdateValue()
    {
        var (skill, second) = (GetFloatValue(), GetTrainingSkill());
        if (kept.IsUnseen || !IsShown)
        {
            SetValue();
            return;
        }
        if (kept.Shows(skill, second))
        {
            // The value has not changed, as when the account confirms it: a bar that is still moving there is left alone.
            if (!IsMoving) SetValue();
            return;
        }
        Debugger.Log("TMP", $"UpdateValue: newValue = {skill}");
        var seconds = SecondsFor(fixedDuration ? 1 : skill - kept.Value);
        Tint(isFall: skill < kept.Value || second < kept.Second, seconds + TintLingersSeconds);
        progressBarLerper.Play(kept.Value, skill, seconds);
        labelLerper?.Play(kept.Value, skill, seconds);
        Keep(skill);
    }

    public override void SetSavedValue()
    {
        SetReferences();
        RestoreValue();
        Show(kept.Value);
        ShowSecondBar();
    }

    public override void SaveValue() => kept.Save(updaterKey, trainingSkillKey);
    public override void RestoreValue() => kept = ShownSkill.Restore(updaterKey, trainingSkillKey);

    protected override void Keep(float shown)
    {
        kept = new(shown, GetTrainingSkill());
        ShowSecondBar();
        base.Keep(shown);
    }

    void ShowSecondBar()
    {
        if (homeTrainingDoubleBar) progressBarSkill?.Value = kept.Second / Percent;
    }
}
