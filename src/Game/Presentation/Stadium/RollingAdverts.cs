namespace Game.Presentation;

/// <summary>Rolls the sponsors' boards on to their next picture. A roll that has begun also ends while the match stands still.</summary>
public sealed class RollingAdverts : Component
{
    /// <summary>Game time between two rolls, and the real time that one takes.</summary>
    const float HeldSeconds = 6.5f, RollSeconds = 0.5f;

    /// <summary>The material that the boards share.</summary>
    public Material Boards { get; set; } = null!;

    protected override void Started() => Run(Roll());

    IEnumerator<Wait> Roll()
    {
        for (var rolls = 0; ; rolls++)
        {
            Boards.Set("_Rolls", rolls);
            yield return Wait.GameSeconds(HeldSeconds);
            for (var share = 0f; share < 1; share += Clock.RealFrame / RollSeconds)
            {
                Boards.Set("_Rolls", rolls + share);
                yield return Wait.NextFrame;
            }
        }
    }
}
