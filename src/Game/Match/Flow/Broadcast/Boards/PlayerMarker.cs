namespace Game.Match.Flow;

/// <summary>The ring on the grass under the player's own footballer. It breathes, also while the match stands still.</summary>
public sealed class PlayerMarker : Component
{
    /// <summary>Metres from its middle to the edge of its glow.</summary>
    const float Radius = 0.95f;
    const float BreathSeconds = 1.4f, BreathShare = 0.06f;

    static readonly Mesh square = new MeshBuilder { Glows = true }.Quad(new(-1, 0, -1), new(1, 0, -1), new(1, 0, 1), new(-1, 0, 1)).Build();

    [Child("Ring")] readonly Model ring = null!;

    protected override void Created() => ring.Mesh = square;

    protected override void Frame()
    {
        ring.IsEnabled = !ReplayMNG.Instance.IsShowingGoal;
        ring.Object.Scale = new(Radius * (1 + BreathShare * MathF.Sin(Clock.Real * MathF.Tau / BreathSeconds)));
    }
}
