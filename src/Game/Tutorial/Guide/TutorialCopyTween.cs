namespace Game.Tutorial;

/// <summary>
/// The copy of a real control. It veils the menu, shows that control above the veil, and lays a button and a pointing hand exactly on
/// it, wherever the window's shape has put it. Nothing else can be pressed meanwhile.
/// </summary>
public sealed class TutorialCopyTween : Component
{
    /// <summary>Units by which the light reaches beyond the control.</summary>
    const float Halo = 260;
    /// <summary>Units from the fingertip to the end of the hand.</summary>
    const float HandReach = 190;

    /// <summary>The last names of the real control's path.</summary>
    public string originalButton = "";

    [Child("LightMask")] readonly Widget light = null!;
    [Child("Original")] readonly Likeness likeness = null!;
    [Child("AnimationHand")] readonly Widget hand = null!;

    Widget? chosen;
    int handDegrees;

    public Button Button => field ??= Object.Children.OfType<Button>().Single();
    public Widget? Original => likeness.Original;

    /// <summary>Shows it. Its button and its hand come after so many real seconds.</summary>
    /// <param name="tapped">Called at the next tap, after what the copy does by itself.</param>
    public void Show(Action? tapped, float button = 0, float pointing = 0)
    {
        Object.Active = true;
        StopRoutines();
        Run(Guide.ActivateDelayed(Button, button, true));
        Run(Guide.ActivateDelayed(hand, Math.Max(button, pointing), true));
        if (tapped is null) return;
        Button.Tapped -= tapped;
        Button.Tapped.Once(tapped);
    }

    public void Hide() => Object.Active = false;

    /// <summary>For a control that no path names.</summary>
    public void CopyTweenTarget(Widget origin) => chosen = origin;

    protected override void LateFrame()
    {
        if (likeness.Original is not { IsDestroyed: false, IsShown: true } || (chosen.Exists() && likeness.Original != chosen))
            Button.ShowsPressOn = likeness.Original = FindOriginal();
        var isThere = likeness.Original is not null;
        Button.Enabled = isThere;
        light.Alpha = hand.Alpha = isThere ? 1 : 0;
        if (likeness.Original is not { } original) return;
        Menu_Production_LS.InstanceOrNone?.MainNavigationGUI.ShowPageOf(original);
        Cover(original);
    }

    Widget? FindOriginal()
    {
        if (chosen.Exists()) return chosen;
        return originalButton == "" ? null : Object.AboveOrNone<Screen>()!.Object.All<Widget>().FirstOrDefault(IsOriginal);
    }

    /// <summary>The name is compared first, because a path has to be put together.</summary>
    bool IsOriginal(Widget widget) => widget.Name != "" && originalButton.EndsWith(widget.Name) && widget.IsShown
        && widget.Path.EndsWith("/" + originalButton) && widget.AboveOrNone<TutorialCopyTween>() is null;

    void Cover(Widget original)
    {
        (Button.Width, Button.Height) = (original.Area.Width, original.Area.Height);
        (light.Width, light.Height) = (Button.Width + 2 * Halo, Button.Height + 2 * Halo);
        Place(Button, original.Position);
        Place(light, original.Position);
        PointAt(original.Position);
    }

    /// <summary>
    /// The hand lies below and to the right of its fingertip, so near those edges it has to come from another side. It touches the control
    /// on the side that it comes from, which leaves the control's middle in view.
    /// </summary>
    void PointAt(Vector3 middle)
    {
        var window = hand.Root!.Size;
        var aside = new Vector2(Button.Width / 4, Button.Height / 8);
        var (isLow, isFarRight) = (middle.Y + aside.Y > window.Height - HandReach, middle.X + aside.X > window.Width - HandReach);
        Place(hand, middle + new Vector3(isFarRight ? -aside.X : aside.X, isLow ? -aside.Y : aside.Y, 0));
        var degrees = (isLow, isFarRight) switch
        {
            (true, true) => 180,
            (true, false) => -90,
            (false, true) => 90,
            _ => 0,
        };
        if (degrees != handDegrees) hand.LocalRotation = Turn.Degrees(0, 0, handDegrees = degrees);
    }

    static void Place(Widget widget, Vector3 middle)
    {
        const float Unseen = 0.5f;
        if (widget.Active && Vector3.Distance(widget.Position, middle) > Unseen) widget.Position = middle;
    }
}
