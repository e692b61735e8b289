namespace Game.Ui.Shell;

/// <summary>Brings a list back to its beginning, once its new rows have had time to arrive.</summary>
public sealed class UIScrollViewResetPosition : Component
{
    /// <summary>Without one, its own widget.</summary>
    public Scroll? m_scrollView { get; set; }
    /// <summary>Game seconds.</summary>
    public float invokeDelay { get; set; } = 0.15f;
    public float updateDelay { get; set; } = 0.1f;

    public void DelayedResetPosition() => CallAfter(invokeDelay, ResetPosition);

    public void ResetPosition()
    {
        if ((m_scrollView ?? GetOrNone<Scroll>()) is { ActiveInHierarchy: true } list) CallAfter(updateDelay, list.Reset);
    }
}
