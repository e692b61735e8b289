namespace Game.Ui.Career;

/// <summary>Lets the stands sink into the night, so that what is near stands out.</summary>
public sealed class NightHaze : Component
{
    public SKColor Color;
    /// <summary>Metres from the camera.</summary>
    public float From, To;

    protected override void Enabled() => (Air.HasFog, Air.FogColor, Air.FogStart, Air.FogEnd) = (true, Color, From, To);
    protected override void Disabled() => Air.HasFog = false;
}
