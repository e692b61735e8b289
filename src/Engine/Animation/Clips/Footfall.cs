namespace Engine.Animation;

/// <summary>The time for which one foot stays on one spot of the grass.</summary>
/// <param name="Side">-1 is left, 1 is right</param>
sealed record Footfall(int Side, float Lands, float Lifts)
{
    /// <summary>The time at which the spot is measured from the body.</summary>
    public float Measured { get; init; } = (Lands + Lifts) / 2;
    /// <summary>Centimetres outwards and forwards, and degrees of the toes outwards. Without it the foot lands under the hips.</summary>
    public Vector3? Spot { get; init; }
    /// <summary>Centimetres from the middle, for a foot that lands under the hips.</summary>
    public float Wide { get; init; } = 9;
    /// <summary>Centimetres that the foot rises on its way here. Without it the pace decides.</summary>
    public float? High { get; init; }

    public Footfall Later(float seconds) => this with { Lands = Lands + seconds, Lifts = Lifts + seconds, Measured = Measured + seconds };
}
