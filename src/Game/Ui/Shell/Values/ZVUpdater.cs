namespace Game.Ui.Shell;

/// <summary>A display of one of the player's values. <see cref="GUIUpdatersMNG"/> tells it when to move.</summary>
/// <param name="key">All displays with this key share the value that was shown last.</param>
public abstract class ZVUpdater(string key, UpdaterCategory category) : Component
{
    /// <summary>The value of a display that has shown nothing yet.</summary>
    public const int Unseen = -1;
    protected const float Percent = 100;

    public string updaterKey => key;
    public UpdaterCategory Category => category;
    /// <summary>What it shows, or is on its way to.</summary>
    public int value { get; protected set; } = Unseen;
    /// <summary>Seconds for a change of one.</summary>
    public float unitDuration { get; set; } = 0.1f;
    /// <summary>Each value that it shows is saved at once.</summary>
    public bool persistantChanges { get; set; }
    /// <summary>Its screen registers and withdraws it.</summary>
    public bool manualSubscription { get; set; }
    /// <summary>On the home screens: it saves what it shows, and waits while it is hidden.</summary>
    public bool homeUpdater { get; set; }

    public bool IsShown => Object.ActiveInHierarchy && !IsDestroyed;

    /// <summary>One of its animations is running.</summary>
    protected abstract bool IsMoving { get; }
    protected static GUIUpdatersMNG Manager => GUIUpdatersMNG.Instance;
    protected static float baseDuration => Manager.BaseDuration;

    /// <summary>Finds its widgets. It may be called more than once.</summary>
    public abstract void SetReferences();
    public abstract int GetValue();
    public virtual float GetFloatValue() => GetValue();
    public abstract void StopUpdaterCoroutines();

    /// <summary>Shows the present value at once.</summary>
    public virtual void SetValue()
    {
        SetReferences();
        StopUpdaterCoroutines();
        var now = GetFloatValue();
        Show(now);
        Keep(now);
    }

    /// <summary>Moves to the value. If it is already on its way there it goes on, for the account confirms each change.</summary>
    public virtual void UpdateValue()
    {
        var now = GetFloatValue();
        if (value == Unseen || !IsShown) SetValue();
        else if (now != value)
        {
            Move(now);
            Keep(now);
        }
        else if (!IsMoving) SetValue();
    }

    public virtual void SetSavedValue()
    {
        SetReferences();
        RestoreValue();
        StopUpdaterCoroutines();
        Show(value);
    }

    /// <summary>Shows what he had before, for the next UpdateValue to move from there.</summary>
    public void ShowEarlier(int earlier)
    {
        persistantChanges = true;
        Manager.SaveValue(updaterKey, earlier);
        SetSavedValue();
    }

    public virtual void SaveValue() => Manager.SaveValue(updaterKey, value);
    public virtual void RestoreValue() => value = Manager.GetSavedValue(updaterKey);

    protected abstract void Show(float shown);

    /// <summary>Starts the animation from <see cref="value"/>.</summary>
    protected abstract void Move(float target);

    protected virtual void Keep(float shown)
    {
        value = (int)MathF.Round(shown);
        if (persistantChanges || homeUpdater) SaveValue();
    }

    protected float SecondsFor(float change) => Math.Min(unitDuration * Math.Abs(change), baseDuration);

    protected T? First<T>() where T : class => Object.All<T>().FirstOrDefault();

    protected override void Started()
    {
        SetReferences();
        if (!manualSubscription) Manager.Suscribe(this);
    }

    protected override void Destroyed() => GUIUpdatersMNG.InstanceOrNone?.Unsuscribe(this);
}
