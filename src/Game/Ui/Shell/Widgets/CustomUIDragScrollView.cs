namespace Game.Ui.Shell;

/// <summary>Hands the finger on its widget to one of two lists, for where they are not one inside the other.</summary>
public sealed class CustomUIDragScrollView : Component
{
    public Scroll? horizontalScrollView { get; set; }
    public Scroll? verticalScrollView { get; set; }
    public bool HorizontalMode { get; private set; }
    /// <summary>The finger that is down has been given its direction.</summary>
    public bool forced { get; set; }

    protected override void Created() => Get<Widget>().Pointer.Released += _ => forced = false;

    protected override void Disabled() => forced = false;

    public void ForceOnPress(bool phorizontal)
    {
        if (forced || !IsEnabled || !Object.ActiveInHierarchy) return;
        (forced, HorizontalMode) = (true, phorizontal);
        ((phorizontal ? horizontalScrollView : null) ?? verticalScrollView)?.TakeDrag();
    }

    /// <summary>When no horizontal list is given, takes the nearest list around this widget.</summary>
    public void FindScrollView() => horizontalScrollView ??= Object.AboveOrNone<Scroll>();
}
