namespace Game.Presentation;

/// <summary>Numbers that look random and are the same for each painting. The game's dice stay untouched.</summary>
public struct Scatter(int seed)
{
    uint state = (uint)seed * 2654435761 + 1;

    /// <summary>From 0 up to, but not, 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) / (float)(1 << 24);
    }

    public int Next(int below) => (int)(Next() * below);

    public float Between(float least, float most) => least + (most - least) * Next();
}
