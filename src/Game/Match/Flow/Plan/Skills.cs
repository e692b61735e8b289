namespace Game.Match.Flow;

/// <summary>A rival's five skills in percent. His id gives him a character, so the same team is always good at the same things.</summary>
public sealed record Skills
{
    const float Least = 0.05f;

    public Skills(int rivalID, int TeamPower)
    {
        bool Has(int divisor) => rivalID % divisor == 0;

        var (withBall, withoutBall) = Has(3) ? (1, 1) : Apart(0.05f, firstIsBetter: !Has(2));
        withBall = TeamPower * withBall / 100;
        withoutBall = TeamPower * withoutBall / 100;

        var (power, technique) = Apart(0.1f, firstIsBetter: Has(2));
        power *= withBall;
        technique *= withBall;
        var freeKicks = withoutBall * 1.05f;
        if (Has(4)) Move(0.1f, from: ref power, to: ref freeKicks);
        else if (Has(5)) Move(0.05f, from: ref technique, to: ref power);
        else if (Has(7)) Move(0.1f, from: ref freeKicks, to: ref technique);
        var (speed, fight) = Apart(0.05f, firstIsBetter: Has(11) || Has(6));

        Power = Percent(power, most: 0.99f);
        Technique = Percent(technique, most: 0.99f);
        FreeKicks = Percent(freeKicks, most: 0.98f);
        Speed = Percent(withoutBall * speed, most: 0.95f);
        Fight = Percent(withoutBall * fight, most: 0.97f);
    }

    public int Power { get; }
    public int Technique { get; }
    public int FreeKicks { get; }
    public int Speed { get; }
    public int Fight { get; }

    /// <summary>Two factors, one as far above 1 as the other is below.</summary>
    static (float, float) Apart(float by, bool firstIsBetter) => firstIsBetter ? (1 + by, 1 - by) : (1 - by, 1 + by);

    static void Move(float amount, ref float from, ref float to)
    {
        from -= amount;
        to += amount;
    }

    static int Percent(float skill, float most) => (int)MathF.Round(Math.Clamp(skill, Least, most) * 100);
}
