namespace Game.Ui.Shell;

/// <summary>Plays the tweens of its widget, such as a shine, again and again.</summary>
public sealed class UIReflection : Component
{
    /// <summary>Game seconds.</summary>
    public float interval { get; set; } = 10;

    protected override void Enabled() => CallEvery(interval, PlayAnimation);
    protected override void Disabled() => CancelCalls();

    public void PlayAnimation()
    {
        var tweens = Get<TweenPlayer>();
        tweens.RestartsOnPlay = true;
        tweens.Play();
    }
}
