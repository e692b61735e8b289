namespace Game.Ui.Shell;

/// <summary>Takes the colours out of its widget.</summary>
public sealed class UIImageFilters : Component
{
    /// <summary>From 0, grey, to 1.</summary>
    public float Saturation { get; set; } = 1;
    /// <summary>When off, there is only full colour or grey, and nothing between.</summary>
    public bool AllowInstancing { get; set; }

    protected override void Enabled() => UpdateMaterial();

    public void UpdateMaterial() => Get<Widget>().Saturation = Saturation == 1 || AllowInstancing ? Saturation : 0;
}
