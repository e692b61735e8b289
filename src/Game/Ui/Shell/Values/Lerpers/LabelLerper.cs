/*
 * Writes the number that BaseLerper moves into a label, between prefix and suffix, and enlarges
 * the label briefly when the text changes. Play sets isCounting, UpdateUIElement starts Pulse, and
 * EndPulse restores the scale held in org, also when a count is halted or the label disabled.
 */
namespace Game.Ui.Shell;

/// <summary>Counts its label's number, which throbs with each change.</summary>
public sealed class LabelLerper : BaseLerper
{
    const float PulseScale = 1.1f, PulseShareOfStep = 0.25f;

    /// <summary>The label's own scale, while it is enlarged.</summary>
    Vector3? org;
    bool isCounting;

    public string format { get; set; } = "0.00";
    public string prefix { get; set; } = "";
    public string suffix { get; set; } = "";
    public Label label => (Label)Object;

    public override void Play()
    {
        // Restores the scale before base.Play stops the routines, which could otherwise cut Pulse
        // off with the label still enlarged.
        EndPulse();
        isCounting = true;
        base.Play();
    }

    public void Play(float pfrom, float pto, float pduration, string pformat) => Play(pfrom, pto, pduration, pformat, prefix, suffix);

    public void Play(float pfrom, float pto, float pduration, string pformat, string pprefix, string psuffix)
    {
        (format, prefix, suffix) = (pformat, pprefix, psuffix);
        Play(pfrom, pto, pduration);
    }

    /// <summary>Shows the end, without prefix and suffix.</summary>
    public override void Stop()
    {
        Halt();
        label.Text = Digits(To);
    }

    /// <summary>Ends a running count and shows a number.</summary>
    public void ShowAtOnce(float number, string pformat)
    {
        Halt();
        format = pformat;
        label.Text = Digits(number);
    }

    public override void Halt()
    {
        base.Halt();
        isCounting = false;
        EndPulse();
    }

    protected override void Disabled() => EndPulse();

    protected override void UpdateUIElement(float pprogress)
    {
        var text = prefix + Digits(pprogress) + suffix;
        var hasChanged = text != label.Text;
        label.Text = text;
        // A change during a throb ends it and starts none, so changes that come faster than a
        // throb lasts get one at every other step.
        if (org is not null) EndPulse();
        else if (hasChanged && isCounting && From != To && Object.ActiveInHierarchy) Run(Pulse());
    }

    string Digits(float number) => number.ToShownText(format);

    IEnumerator<Wait> Pulse()
    {
        org = Object.Scale;
        Object.Scale *= PulseScale;
        // A quarter of the time for one unit: from 0 to 10 in 2 seconds, 0.2 per unit and 0.05 for
        // the throb. UpdateUIElement starts no throb when From equals To, which keeps this from
        // dividing by zero.
        yield return Wait.GameSeconds(Duration / Math.Abs(To - From) * PulseShareOfStep);
        EndPulse();
    }

    void EndPulse()
    {
        if (org is not { } scale) return;
        Object.Scale = scale;
        org = null;
        StopRoutines(nameof(Pulse));
    }
}
