namespace Game.Ui.Shell;

/// <summary>A question mark: the first button in it opens a help balloon.</summary>
public sealed class HelpButtonHelper : HelpText
{
    Button? m_btn => Object.All<Button>().FirstOrDefault();

    protected override void Started() => m_btn?.Tapped += OnHelpClicked;

    public void OnHelpClicked() => Explain(m_btn ?? Object);

    /// <summary>Plays the animation with which the mark appears.</summary>
    public void ResetTween()
    {
        if (FindOrNone<TweenPlayer>("Button_Help_Allover") is not { } m_playTween) return;
        m_playTween.RestartsOnPlay = true;
        m_playTween.Play();
    }
}
