namespace Game.Ui.Career;

/// <summary>The place of a camera that looks along z at its parent. In a narrow window it is farther back, so that all fits in.</summary>
public sealed class StepsBackToFit : Component
{
    /// <summary>Metres: how much must be seen from left to right, and how near it comes in a wide window.</summary>
    public float Width, Nearest;
    public float FieldOfView = 60;

    protected override void Created() => Frame();

    protected override void Frame()
    {
        var widthAtOneMetre = 2 * MathF.Tan(float.DegreesToRadians(FieldOfView / 2)) * Window.Size.X / Window.Size.Y;
        Object.LocalPosition = Object.LocalPosition with { Z = -Math.Max(Nearest, Width / widthAtOneMetre) };
    }
}
