namespace Game.Ui.Shell;

/// <summary>Fills a circle at once. A ring draws its own ends, so it needs no pictures for them.</summary>
public sealed class CircleProgressBarSetter : Component
{
    /// <summary>A ring or a picture. Without one, the first ring in its object.</summary>
    public Widget? fill { get; set; }

    /// <summary>From 0 to 1.</summary>
    public void SetValue(float pprogress) => UISpriteFillLerper.Fill(fill ??= Object.All<Ring>().First(), pprogress);
}
