namespace Game.Match.Ai;

/// <summary>The star over the player's footballer. It turns on, also while the match stands still.</summary>
public sealed class HeroStar : Component
{
    const float DegreesASecond = 90;

    protected override void Frame() => Object.LocalRotation *= Turn.Degrees(0, DegreesASecond * Clock.RealFrame, 0);
}
