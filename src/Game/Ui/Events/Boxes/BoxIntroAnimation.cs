namespace Game.Ui.Events;

/// <summary>A won box falls into its slot, hops once, and fades into the slot's own picture.</summary>
public sealed class BoxIntroAnimation : Component
{
    [Child("Fall")] readonly MoveTween mainPosTween = null!;
    [Child("Fall")] readonly ScaleTween scaleTween = null!;
    [Child("Fall")] readonly FadeTween outro = null!;
    [Child("Fall/Sprite_Box")] readonly MoveTween secundaryPosTween = null!;
    [Child("Fall/Sprite_Box")] readonly Picture picture = null!;
    [Child("Sparks")] readonly Sparks sparks = null!;

    public float FallSeconds => mainPosTween.Duration;
    public float Seconds => FallSeconds + secundaryPosTween.Duration;

    public void InitTweens(BoxBase box)
    {
        picture.Source = box.SpriteName!;
        mainPosTween.Finished.Set(Land);
        mainPosTween.Restart();
        scaleTween.Restart();
    }

    void Land()
    {
        SoundMNG.Instance.SoundAparecerCaja();
        secundaryPosTween.Restart();
        sparks.Play();
    }

    public void PlayOutAnim()
    {
        outro.Restart();
        CallAfter(Math.Max(outro.Duration, sparks.Seconds), Object.Destroy);
    }
}
