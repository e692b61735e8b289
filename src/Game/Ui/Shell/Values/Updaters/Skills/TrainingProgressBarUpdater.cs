namespace Game.Ui.Shell;

/// <summary>One skill with its cards as a bar out of 100, fractions included.</summary>
/// <param name="name">Begins the keys under which its two values are saved.</param>
public abstract class TrainingProgressBarUpdater(string name, UpdaterCategory category) : ProgressBarUpdater(name + "Train", category)
{
    const float Tolerance = 0.01f, TintLingersSeconds = 0.1f;

    float floatValue = Unseen, trainingSkill = Unseen;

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

    public override void SetReferences()
    {
        base.SetReferences();
        labelLerper?.format = "0.#";
    }

    public override void UpdateValue()
    {
        var (skill, second) = (GetFloatValue(), GetTrainingSkill());
        var isUnseen = IsNear(floatValue, Unseen) || IsNear(trainingSkill, Unseen);
        if (isUnseen || !IsShown)
        {
            SetValue();
            return;
        }
        if (IsNear(floatValue, skill) && IsNear(trainingSkill, second))
        {
            // The value has not changed, as when the account confirms it: a bar that is still moving there is left alone.
            if (!IsMoving) SetValue();
            return;
        }
        Debugger.Log("TMP", $"UpdateValue: newValue = {skill}");
        var seconds = SecondsFor(fixedDuration ? 1 : skill - floatValue);
        Tint(isFall: skill < floatValue || second < trainingSkill, seconds + TintLingersSeconds);
        progressBarLerper.Play(floatValue, skill, seconds);
        labelLerper?.Play(floatValue, skill, seconds);
        Keep(skill);
    }

    public override void SetSavedValue()
    {
        SetReferences();
        RestoreValue();
        Show(floatValue);
        ShowSecondBar();
    }

    public override void SaveValue()
    {
        Manager.SaveFloatValue(updaterKey, floatValue);
        Manager.SaveFloatValue(trainingSkillKey, trainingSkill);
    }

    public override void RestoreValue() =>
        (floatValue, trainingSkill) = (Manager.GetFloatSavedValue(updaterKey), Manager.GetFloatSavedValue(trainingSkillKey));

    protected override void Keep(float shown)
    {
        (floatValue, trainingSkill) = (shown, GetTrainingSkill());
        ShowSecondBar();
        base.Keep(shown);
    }

    void ShowSecondBar()
    {
        if (homeTrainingDoubleBar) progressBarSkill?.Value = trainingSkill / Percent;
    }

    static bool IsNear(float first, float second) => KMath.Similar(first, second, Tolerance);
}
