namespace Game.Ui.Shell;

/// <summary>Shows more or less of its picture, bar or ring.</summary>
public sealed class UISpriteFillLerper : BaseLerper
{
    public static void Fill(SceneObject widget, float share)
    {
        if (widget is Meter meter) meter.Value = share;
        else ((Picture)widget).Amount = share;
    }

    protected override void UpdateUIElement(float pprogress) => Fill(Object, pprogress / Percent);
}
