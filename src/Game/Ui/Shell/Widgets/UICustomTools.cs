namespace Game.Ui.Shell;

/// <summary>Things done a little later, and taps on widgets of any kind.</summary>
public static class UICustomTools
{
    public static IEnumerator<Wait> DelayedFrame(Action delayedAction) => After(Wait.NextFrame, delayedAction);

    /// <param name="time">Real seconds.</param>
    public static IEnumerator<Wait> DelayedTime(Action delayedAction, float time) => After(Wait.RealSeconds(time), delayedAction);

    /// <summary>The wait ends with the list, when that is hidden.</summary>
    public static void DelayedFrameResetPosition(Scroll scrollView) => RunOn(scrollView, DelayedFrame(scrollView.Reset));
    public static void DelayedTimeResetPosition(Scroll scrollView, float time) => RunOn(scrollView, DelayedTime(scrollView.Reset, time));

    public static void WhenTapped(this Widget widget, Action handler)
    {
        if (widget is Button button) button.Tapped += handler;
        else widget.Pointer.Clicked += handler;
    }

    static void RunOn(Scroll list, IEnumerator<Wait> steps)
    {
        if (list.ActiveInHierarchy) list.GetOrAdd<UIScrollViewResetPosition>().Run(steps);
    }

    static IEnumerator<Wait> After(Wait wait, Action action)
    {
        yield return wait;
        action();
    }
}
