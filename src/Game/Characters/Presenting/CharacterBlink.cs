namespace Game.Characters;

/// <summary>Varies the speed of a pair of eyelids that tweens turn. Footballers need none: their shader paints the blink.</summary>
public sealed class CharacterBlink : Component
{
    const float ShareBeforeNextDraw = 0.95f;

    public KTweenRotationQuaternion tween1 = null!, tween2 = null!;
    /// <summary>Seconds.</summary>
    public float minTime = 2, maxTime = 5;

    protected override void Started() => Run(Vary());

    IEnumerator<Wait> Vary()
    {
        while (true)
        {
            tween1.Duration = tween2.Duration = Dice.ForShow.Between(minTime, maxTime);
            yield return Wait.RealSeconds(ShareBeforeNextDraw * tween1.Duration);
        }
    }
}
