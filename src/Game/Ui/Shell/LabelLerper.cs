namespace Game.Ui.Shell;

/// <summary>Counts its label's number from one value to another, on real time.</summary>
public sealed class LabelLerper : Component
{
    public float From { get; set; }
    public float To { get; set; } = 100;
    /// <summary>Real seconds.</summary>
    public float Duration { get; set; } = 10;
    public string format { get; set; } = "0.00";

    public void Play()
    {
        StopRoutines();
        Run(Count());
    }

    public void ForceValue(float value) => ((Label)Object).Text = value.ToString(format, System.Globalization.CultureInfo.InvariantCulture);

    IEnumerator<Wait> Count()
    {
        for (var start = Clock.Real; Clock.Real - start < Duration;)
        {
            ForceValue(float.Lerp(From, To, (Clock.Real - start) / Duration));
            yield return Wait.NextFrame;
        }
        ForceValue(To);
    }
}
