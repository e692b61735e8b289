/*
 * Shows a text for two real seconds, sends its panel away and then calls whenFaded, if SetConfig
 * has set one by then.
 */
namespace Game.Ui.Shell;

/// <summary>A short line over whatever is open. It comes and goes by itself.</summary>
public sealed class Toast : Component
{
    const float ShownSeconds = 2;

    [Child("Panel")] readonly Widget panel = null!;
    [Child("Panel/Label_Text")] readonly Label text = null!;

    Action? whenFaded;

    public void SetConfig(string textOrKey, Action whenFaded)
    {
        text.Text = Texts.Resolve(textOrKey);
        this.whenFaded = whenFaded;
    }

    protected override void Started() => Run(Fade());

    IEnumerator<Wait> Fade()
    {
        yield return Wait.RealSeconds(ShownSeconds);
        panel.Leave();
        // The callback waits for the panel to turn inactive, not merely for Leave to return.
        yield return Wait.Until(() => !panel.Active);
        whenFaded?.Invoke();
    }
}
