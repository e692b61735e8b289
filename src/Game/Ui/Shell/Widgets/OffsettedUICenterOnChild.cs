namespace Game.Ui.Shell;

/// <summary>Brings a row of the list around it near the middle, once the rows are high enough for that to make sense.</summary>
public sealed class OffsettedUICenterOnChild : Component
{
    /// <summary>Units by which the row rests beside the middle, to the right and up.</summary>
    public Vector3 offset { get; set; }
    /// <summary>The part of each row whose height counts.</summary>
    public string path { get; set; } = ".";
    /// <summary>The share of the list's height that the rows must fill.</summary>
    public float panelHeightProportion { get; set; }
    /// <summary>Once on, it stays on.</summary>
    public bool enableCenterOn { get; private set; }
    public Signal<Widget> onCenter = new();

    Scroll List => Object.AboveOrNone<Scroll>()!;

    /// <summary>Scrolls to a row. The call that first finds the rows high enough only switches centring on.</summary>
    public void CenterOn(Widget target)
    {
        List.Reposition();
        if (!enableCenterOn)
        {
            CheckChildrenHeight();
            return;
        }
        var way = target.Position - List.Position;
        List.GoTo(List.Offset + (List.Across ? way.X - offset.X : way.Y + offset.Y));
        onCenter.Raise(target);
    }

    public void CheckChildrenHeight() =>
        enableCenterOn |= Object.Children.Where(row => row.Active).Sum(row => row.Find<Widget>(path).Height)
            >= List.Height * panelHeightProportion;
}
