namespace Game.Match.Ball;

/// <summary>One shout: it pops up, drifts a little, and goes. Good news rises, bad news drops into place.</summary>
public sealed class Bocadillo : Component
{
    /// <summary>Metres that a shout over a footballer drifts.</summary>
    const float Drift = 0.8f;

    [Child("TextMeshBueno")] readonly Label text = null!;
    [Child("Stroke")] readonly Label shade = null!;

    /// <summary>Real seconds for which it is shown.</summary>
    public float Seconds { get; set; } = 1;

    Widget Widget => (Widget)Object;

    /// <param name="place">Without one it stands where the layout puts it.</param>
    public void Show(string words, bool isGood, Vector3? place)
    {
        Hide();
        text.Text = shade.Text = words;
        text.Tint = Widget.Layouts.Theme.Tone(isGood ? "gold amber" : "text quiet");
        Object.Active = true;
        Run(Stay(isGood, place));
    }

    public void Hide() => Object.Active = false;

    IEnumerator<Wait> Stay(bool isGood, Vector3? place)
    {
        for (var start = Clock.Real; Clock.Real - start < Seconds;)
        {
            var drifted = KMath.EasingOut_Sin((Clock.Real - start) / Seconds);
            if (place is { } at) Widget.PlaceOver(at + Vector3.UnitY * Drift * (isGood ? drifted : 1 - drifted));
            yield return Wait.NextFrame;
        }
        Widget.Leave();
    }
}
