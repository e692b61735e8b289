namespace Forge.Building;

/// <summary>A point in the cross-section of the stands: metres behind the front wall, and above the grass.</summary>
readonly record struct Section(float Back, float Height)
{
    public Section Moved(float back = 0, float up = 0) => new(Back + back, Height + up);
    public Section Towards(Section other, float share) => new(float.Lerp(Back, other.Back, share), float.Lerp(Height, other.Height, share));
}
