namespace Engine.Animation;

/// <summary>A step of the body over the ground: metres in the direction it looked before, and degrees to the right.</summary>
readonly record struct Stride(float Right, float Forward, float Turn)
{
    public static Stride operator +(Stride a, Stride b) => new(a.Right + b.Right, a.Forward + b.Forward, a.Turn + b.Turn);
    public static Stride operator *(Stride a, float share) => new(a.Right * share, a.Forward * share, a.Turn * share);
}
