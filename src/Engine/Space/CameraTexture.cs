namespace Engine.Space;

/// <summary>A picture that cameras draw, each frame or once.</summary>
public sealed class CameraTexture(int width, int height) : Texture(width, height)
{
    /// <summary>How often it was drawn or asked to be drawn.</summary>
    public int Drawings { get; internal set; }
    /// <summary>Off while the widget that shows it is out of sight: its camera then rests.</summary>
    public bool IsSeen { get; internal set; } = true;
}
