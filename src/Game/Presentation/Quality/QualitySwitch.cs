namespace Game.Presentation;

/// <summary>Shows its object only on devices of a range of levels. It looks once, when it starts.</summary>
public sealed class QualitySwitch : Component
{
    public float minQuality { get; set; }
    public float maxQuality { get; set; } = 10;

    protected override void Started()
    {
        var quality = (int)QualitySystem.Instance.CurrentQuality;
        Object.Active = minQuality <= quality && quality <= maxQuality;
    }
}
