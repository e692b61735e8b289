namespace Forge.Synth;

static class RefereeWhistle
{
    /// <summary>A whistle without a pea: three chambers a little apart in pitch, whose beating makes the trill.</summary>
    public static float[] Blow(double seconds)
    {
        var blow = Wave.Noise(seconds, 1).Filtered(Filter.Band(3400, 4));
        foreach (var pitch in (double[])[3360, 3398, 3451])
        {
            var slide = Envelope.Through((0, pitch * 0.86), (0.025, pitch), (seconds - 0.04, pitch * 1.004), (seconds, pitch * 0.93));
            blow = blow.Plus(Wave.Tone(seconds, slide)).Plus(Wave.Tone(seconds, time => 2 * slide(time)), 0.07);
        }
        return blow.Shaped(Envelope.Held(0.02, seconds - 0.03, 0.03));
    }
}
