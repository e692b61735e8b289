namespace Game.Match.Flow;

/// <summary>Keeps the newest row of a scrolling commentary at its lower edge, once the rows fill it.</summary>
public sealed class CommentsUICenterOnChild : Component
{
    bool enableCenterOn;

    /// <summary>It goes to its last row whenever it is shown.</summary>
    public bool centerWhenEnabled { get; set; }
    /// <summary>The share of its height that the rows must fill before it moves.</summary>
    public float panelHeightProportion { get; set; } = 1;

    Scroll Panel => (Scroll)Object;

    protected override void Enabled()
    {
        if (centerWhenEnabled && Panel.Pages.LastOrDefault() is { } last) CenterOn(last);
    }

    public void CenterOn(Widget target)
    {
        Panel.Root?.Arrange();
        if (enableCenterOn) Panel.GoTo(target.Area.Bottom - Panel.Height);
        else CheckChildrenHeight();
    }

    public void CheckChildrenHeight()
    {
        var filled = 0f;
        foreach (var row in Panel.Pages)
        {
            filled += row.Height;
            if (filled < Panel.Height * panelHeightProportion) continue;
            enableCenterOn = true;
            CenterOn(row);
            return;
        }
    }
}
