namespace Engine.Interface;

/// <summary>What lies under a point of a screen.</summary>
struct Hit
{
    /// <summary>In units. What is smaller reacts to fingers beside it too, so that it can be hit.</summary>
    public const float FingerBreadth = 104;

    SKPoint point;
    Button? under, near;

    /// <summary>The widget in front that stops a finger.</summary>
    public Widget? Front { get; private set; }
    /// <summary>The button under the point, or a small one close by. What is painted over a button keeps the finger from it.</summary>
    public readonly Button? Button => (under ?? near) is { Enabled: true } button ? button : null;
    public readonly bool IsOnIdleKey => under is { Enabled: false };
    /// <summary>The nearest widget whose pointer somebody listens to.</summary>
    public readonly Widget? Listened
    {
        get
        {
            var widget = Front;
            while (widget is { HasPointer: false }) widget = widget.Outer;
            return widget;
        }
    }

    /// <summary>The lists that the finger is on, from the innermost outwards.</summary>
    public readonly IEnumerable<Scroll> Scrolls => Outwards().OfType<Scroll>();
    /// <summary>The lists that a drag reaches: those inside the nearest widget that keeps drags for itself.</summary>
    public readonly IEnumerable<Scroll> ScrollsToDrag =>
        Outwards().TakeWhile(widget => !widget.HasPointer || !widget.Pointer.KeepsDrag || widget is Scroll).OfType<Scroll>();

    public static Hit At(Screen screen, SKPoint point)
    {
        screen.Arrange();
        var hit = new Hit { point = point };
        hit.Search(screen.Widgets);
        return hit;
    }

    public static bool Reaches(Button button, SKPoint point)
    {
        var more = new SKSize(Math.Max(0, FingerBreadth - button.Area.Width) / 2, Math.Max(0, FingerBreadth - button.Area.Height) / 2);
        return button.OnScreen(SKRect.Inflate(button.Bounds, more.Width, more.Height)).Contains(point);
    }

    readonly IEnumerable<Widget> Outwards() => Outwards(Front);

    static IEnumerable<Widget> Outwards(Widget? widget)
    {
        for (; widget is not null; widget = widget.Outer) yield return widget;
    }

    void Search(Widget widget)
    {
        if (!widget.CanBeTouched) return;
        if (widget is Button || widget.StopsFinger) Meet(widget);
        for (var i = 0; i < widget.Children.Count; i++)
            if (widget.Children[i] is Widget part) Search(part);
    }

    void Meet(Widget widget)
    {
        if (!widget.ScreenArea.Contains(point))
        {
            if (widget is Button { Enabled: true } small && Reaches(small, point)) near = small;
            return;
        }
        if (widget.StopsFinger) Front = widget;
        if (widget is not Interface.Button && (widget is Scroll || widget.IsIn(under))) return;
        under = widget as Button;
        near = null;
    }
}
