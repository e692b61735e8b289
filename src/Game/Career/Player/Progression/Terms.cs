namespace Game.Career.Player;

/// <summary>The three numbers of a contract, in coins: for a match, a goal and an assist.</summary>
public readonly record struct Terms(int Salary, int Goals, int Assists)
{
    /// <summary>A part of the way to other terms, from 0 to 1.</summary>
    public Terms Towards(Terms other, float part)
    {
        return new(Between(Salary, other.Salary), Between(Goals, other.Goals), Between(Assists, other.Assists));

        int Between(int from, int to) => (int)MathF.Round(from + (to - from) * Math.Clamp(part, 0, 1));
    }
}
