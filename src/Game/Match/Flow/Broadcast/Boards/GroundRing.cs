namespace Game.Match.Flow;

/// <summary>A ring under the player's own footballer. It breathes, also while time stands still.</summary>
public sealed class GroundRing : Component
{
    const float BreathSeconds = 1.4f, BreathShare = 0.06f;

    static readonly Mesh square = new MeshBuilder { Glows = true }.Quad(new(-1, 0, -1), new(1, 0, -1), new(1, 0, 1), new(-1, 0, 1)).Build();

    [Child("Ring")] readonly Model ring = null!;
    Agent footballer = null!;

    /// <summary>Metres from its middle to the edge of its glow.</summary>
    public float Radius { get; set; } = 0.95f;

    protected override void Created()
    {
        ring.Mesh = square;
        footballer = Object.Parent!.Get<Agent>();
    }

    protected override void Frame()
    {
        var isGoal = BallController.Instance.Ball.MovementMode == BallMovementMode.Goal;
        ring.IsEnabled = !isGoal && !ReplayMNG.Instance.Goal.IsShowing && !AIManager.Instance.IsLeftOut(footballer);
        ring.Object.Scale = new(Radius * (1 + BreathShare * MathF.Sin(Clock.Real * MathF.Tau / BreathSeconds)));
    }
}
