namespace Game.Ui.Shell;

/// <summary>The two values that a skill's display shows: the skill with its cards, and a second one such as the skill without.</summary>
readonly record struct ShownSkill(float Value, float Second)
{
    const float Tolerance = 0.01f;

    public static ShownSkill Unseen => new(ZVUpdater.Unseen, ZVUpdater.Unseen);

    public bool IsUnseen => IsNear(Value, ZVUpdater.Unseen) || IsNear(Second, ZVUpdater.Unseen);

    static GUIUpdatersMNG Manager => GUIUpdatersMNG.Instance;

    public static ShownSkill Restore(string key, string secondKey) =>
        new(Manager.GetFloatSavedValue(key), Manager.GetFloatSavedValue(secondKey));

    public void Save(string key, string secondKey)
    {
        Manager.SaveFloatValue(key, Value);
        Manager.SaveFloatValue(secondKey, Second);
    }

    public bool Shows(float value, float second) => IsNear(Value, value) && IsNear(Second, second);

    static bool IsNear(float one, float other) => KMath.Similar(one, other, Tolerance);
}
