namespace Game.Ui.Economy;

/// <summary>Brings a row of the list around it to the middle once the rows fill that list, but never the first or the last row.</summary>
public sealed class ShopUICenterOnChild : Component
{
    public Signal<Widget?> onCenter = new();

    public bool enableOnEnable { get; set; }
    /// <summary>The share of the list's height that the rows must fill.</summary>
    public float panelHeightProportion { get; set; } = 1;
    /// <summary>Only its y counts: units by which a row rests above the middle, and the last but one below it.</summary>
    public Vector3 scrollOffset { get; set; }
    /// <summary>Set when the rows first fill the list, and never cleared.</summary>
    public bool enableCenterOn { get; private set; }

    Scroll List => Object.AboveOrNone<Scroll>()!;
    List<Widget> Rows => [.. Get<Widget>().Parts.Where(row => row.Active && row.Exists())];

    protected override void Enabled()
    {
        if (enableOnEnable) CenterOn(Rows.MinBy(row => Math.Abs(row.Position.Y - List.Position.Y)), List.Position);
    }

    public void CenterOn(Widget? target)
    {
        if (enableCenterOn) CenterOn(target, List.Position);
    }

    public void CenterOn(Widget? target, Vector3 panelCenter)
    {
        if (!enableCenterOn)
        {
            CheckChildrenHeight();
            return;
        }
        if (target is not null)
        {
            var rows = Rows;
            var place = Math.Max(0, Math.Min(Math.Max(rows.IndexOf(target), 1), rows.Count - 2));
            target = rows[place];
            var way = target.Position - panelCenter;
            List.GoTo(List.Offset + (List.Across ? way.X : way.Y + (place < rows.Count - 2 ? scrollOffset.Y : -scrollOffset.Y)));
        }
        onCenter.Raise(target);
    }

    public void CheckChildrenHeight()
    {
        List.Reposition();
        var height = 0f;
        if (Rows.Find(row => (height += row.Height) >= List.Height * panelHeightProportion) is not { } filling) return;
        enableCenterOn = true;
        CenterOn(filling);
    }
}
