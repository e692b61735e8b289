namespace Game.Ui.Shell;

/// <summary>A skill with its equipment as a circle, and without it in "Progress_Bar/Radial_Train_Fill".</summary>
public abstract class SkillCircleProgressBarUpdater(string key, UpdaterCategory category) : CircleProgressBarUpdater(key, category)
{
    const float LeastSeconds = 0.01f;

    UISpriteFillLerper spriteFillLerper = null!;
    ShownSkill kept = ShownSkill.Unseen;

    /// <summary>Every change takes unitDuration.</summary>
    public bool fixedDuration { get; set; }

    protected static SkillsMNG Skills => SkillsMNG.Instance;
    protected override string Suffix => "";
    string trainingWithoutItemsKey => updaterKey + "NoItems";

    public abstract float GetTrainingWithoutItemsValue();
    public abstract override float GetFloatValue();
    public override int GetValue() => (int)GetFloatValue();

    public override void SetReferences()
    {
        base.SetReferences();
        spriteFillLerper ??= Find("Progress_Bar/Radial_Train_Fill").GetOrAdd<UISpriteFillLerper>();
    }

    public override void SetValue()
    {
        base.SetValue();
        spriteFillLerper.Halt();
        spriteFillLerper.ForceValue(kept.Second);
    }

    public override void UpdateValue()
    {
        var (skill, trained) = (GetValue(), GetTrainingWithoutItemsValue());
        var isUnchanged = kept.Shows(skill, trained);
        if (kept.IsUnseen || !IsShown || (isUnchanged && !IsMoving)) SetValue();
        else if (!isUnchanged) MoveBoth(skill, trained);
    }

    void MoveBoth(int skill, float trained)
    {
        Debugger.Log("TMP", $"UpdateValue: newValue = {skill}");
        var seconds = fixedDuration ? unitDuration : SecondsFor(skill - kept.Value);
        // A lerper without time would stay at its start.
        if (seconds < LeastSeconds) seconds = unitDuration;
        circleProgressBarLerper.Play(kept.Value, skill, seconds);
        labelProgressLerper.Play(kept.Value, skill, seconds, "0", "", "");
        spriteFillLerper.Play(kept.Second, trained, seconds);
        Keep(skill);
    }

    public override void SetSavedValue()
    {
        SetReferences();
        RestoreValue();
        Show(kept.Value);
        spriteFillLerper.ForceValue(kept.Second);
    }

    public override void SaveValue() => kept.Save(updaterKey, trainingWithoutItemsKey);
    public override void RestoreValue() => kept = ShownSkill.Restore(updaterKey, trainingWithoutItemsKey);

    protected override void Keep(float shown)
    {
        kept = new(shown, GetTrainingWithoutItemsValue());
        base.Keep(shown);
    }
}
