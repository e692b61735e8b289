namespace Game.Match.Ball;

/// <summary>One shout: it pops up, drifts a little, and goes. Good news rises, bad news drops into place.</summary>
public sealed class Bocadillo : Component
{
    /// <summary>Metres that a shout over a footballer drifts.</summary>
    const float Drift = 0.8f;

    static readonly SKColor m_colorAcierto = SKColors.White, m_colorFallo = new(255, 130, 4);

    [Child("TextMeshBueno")] readonly Label text = null!;
    [Child("Stroke")] readonly Label shade = null!;
    [Child("Particles")] readonly Sparks stars = null!;

    /// <summary>Real seconds for which it is shown.</summary>
    public float Seconds { get; set; } = 1;

    Widget Widget => (Widget)Object;

    /// <param name="place">Where on the pitch it is, asked in each frame. With null it stands where the layout puts it.</param>
    public void Show(string words, bool isGood, Func<Vector3>? place)
    {
        Hide();
        text.Text = shade.Text = words;
        text.Tint = isGood ? m_colorAcierto : m_colorFallo;
        shade.Active = !isGood;
        Object.Active = true;
        Run(Stay(isGood, place));
    }

    public void Celebrate() => stars.Play();

    public void Hide() => Object.Active = false;

    /// <summary>It fades before its time is up.</summary>
    public void Leave()
    {
        if (!Object.Active) return;
        StopRoutines();
        Widget.Leave();
    }

    IEnumerator<Wait> Stay(bool isGood, Func<Vector3>? place)
    {
        for (var start = Clock.Real; Clock.Real - start < Seconds;)
        {
            var drifted = KMath.EasingOut_Sin((Clock.Real - start) / Seconds);
            if (place is not null) Widget.StandOn(place() + Vector3.UnitY * Drift * (isGood ? drifted : 1 - drifted));
            yield return Wait.NextFrame;
        }
        Widget.Leave();
    }
}
