namespace Game.Ui.Shell;

/// <summary>A skill with its equipment as a circle, and without it in "Progress_Bar/Radial_Train_Fill".</summary>
public abstract class SkillCircleProgressBarUpdater(string key, UpdaterCategory category) : CircleProgressBarUpdater(key, category)
{
    const float Tolerance = 0.01f;

    UISpriteFillLerper spriteFillLerper = null!;
    float floatValue = Unseen, trainingWithoutItems = Unseen;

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
        spriteFillLerper.ForceValue(trainingWithoutItems);
    }

    /// <summary>It ends on the whole part of the skill. The next refresh without a change shows the fraction.</summary>
    public override void UpdateValue()
    {
        var (skill, trained) = (GetValue(), GetTrainingWithoutItemsValue());
        var isUnseen = IsNear(floatValue, Unseen) || IsNear(trainingWithoutItems, Unseen);
        var isUnchanged = IsNear(floatValue, skill) && IsNear(trainingWithoutItems, trained);
        if (isUnseen || !IsShown || (isUnchanged && !IsMoving)) SetValue();
        else if (!isUnchanged) MoveBoth(skill, trained);
    }

    void MoveBoth(int skill, float trained)
    {
        Debugger.Log("TMP", $"UpdateValue: newValue = {skill}");
        var seconds = fixedDuration ? unitDuration : SecondsFor(skill - floatValue);
        // A lerper without time would stay at its start.
        if (seconds < Tolerance) seconds = unitDuration;
        circleProgressBarLerper.Play(floatValue, skill, seconds);
        labelProgressLerper.Play(floatValue, skill, seconds, "0.#", "", "");
        spriteFillLerper.Play(trainingWithoutItems, trained, seconds);
        Keep(skill);
    }

    public override void SetSavedValue()
    {
        SetReferences();
        RestoreValue();
        Show(floatValue);
        spriteFillLerper.ForceValue(trainingWithoutItems);
    }

    public override void SaveValue()
    {
        Manager.SaveFloatValue(updaterKey, floatValue);
        Manager.SaveFloatValue(trainingWithoutItemsKey, trainingWithoutItems);
    }

    public override void RestoreValue() =>
        (floatValue, trainingWithoutItems) = (Manager.GetFloatSavedValue(updaterKey), Manager.GetFloatSavedValue(trainingWithoutItemsKey));

    protected override void Keep(float shown)
    {
        (floatValue, trainingWithoutItems) = (shown, GetTrainingWithoutItemsValue());
        base.Keep(shown);
    }

    static bool IsNear(float first, float second) => KMath.Similar(first, second, Tolerance);
}
