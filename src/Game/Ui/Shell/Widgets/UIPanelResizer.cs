namespace Game.Ui.Shell;

/// <summary>Opens or closes the band through which a widget is seen. Its middle counts in units from the widget's top.</summary>
public sealed class UIPanelResizer : Component
{
    /// <summary>A change that is turned round half way goes on from the height that it has reached.</summary>
    public void startTween(Widget ppanel, float pfromheight, float ptoheight, float pfromcenter, float ptocenter, float pduration)
    {
        var height = (ppanel.ClipArea ?? ppanel.Bounds).Height;
        var done = pfromheight == ptoheight ? 0 : 1 - Math.Abs((ptoheight - height) / (ptoheight - pfromheight));
        StopRoutines();
        Run(Resize(ppanel, new(pfromcenter, pfromheight), new(ptocenter, ptoheight), Math.Max(0, done), pduration));
    }

    /// <summary>A band is its middle and its height.</summary>
    static IEnumerator<Wait> Resize(Widget panel, Vector2 from, Vector2 to, float done, float seconds)
    {
        do
        {
            yield return Wait.NextFrame;
            done = seconds > 0 ? Math.Min(1, done + Clock.Frame / seconds) : 1;
            var band = Vector2.Lerp(from, to, done);
            panel.ClipArea = SKRect.Create(0, band.X - band.Y / 2, panel.Width, band.Y);
        }
        while (done < 1);
    }
}
