namespace Game.Presentation;

/// <summary>Shows how many frames a second are drawn, over everything else.</summary>
public sealed class ShowFPS : Component
{
    [Child("Label_FPS")] readonly Label text = null!;

    float lastInterval;
    int frames;

    /// <summary>Seconds between two numbers. 0 shows one for each frame.</summary>
    public float updateInterval { get; set; } = 0.5f;

    protected override void Frame()
    {
        frames++;
        if (Clock.Real <= lastInterval + updateInterval) return;
        var fps = frames / (Clock.Real - lastInterval);
        var quality = QualitySystem.Instance;
        var milliseconds = 1000 / Math.Max(fps, 0.00001f);
        text.Text = FormattableString.Invariant(
            $"{quality.QualityMode} {quality.CurrentQuality} {quality.DevicePower}\n{milliseconds:f1}ms {fps:f2}FPS");
        lastInterval = Clock.Real;
        frames = 0;
    }
}
