namespace Game.Presentation;

/// <summary>Has a camera draw its picture once.</summary>
public sealed class RenderOneFrame : Component
{
    public Camera? cam;

    protected override void Started() => RTImage(cam);

    public void RTImage(Camera? cam) => cam?.DrawOnce();
}
