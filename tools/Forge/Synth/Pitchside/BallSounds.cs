namespace Forge.Synth;

/// <summary>The ball against what it meets.</summary>
static class BallSounds
{
    /// <summary>The force runs from 0, a short pass, to 1, a shot: a harder boot is brighter, not only louder.
    /// The air inside breathes at some 150 hertz and the skin rings above it; "height" moves all of it, 1 being the true pitch.</summary>
    public static float[] Kick(double force, double height, int seed) => Wave
        .Thump((125 + 20 * force) * height, 90 + 70 * force, 0.012, 0.12 + 0.08 * force)
        .Plus(Wave.Struck((410 * height, 0.07, 1), (690 * height, 0.05, 0.75), (1130 * height, 0.035, 0.55)), 0.35 + 0.25 * force)
        .Plus(Wave.Burst((1200 + 1100 * force) * height, 0.03 + 0.02 * force, seed), 0.4 + 0.7 * force)
        .Driven((float)(1 + force));

    /// <summary>
    /// The cords run through each other: a swish that sinks in pitch, made of many small ticks, over the thud of the caught ball.
    /// </summary>
    public static Mix Net(double seconds)
    {
        const int Ticks = 300;
        var net = new Mix(seconds);
        var dice = new DiceCup(4);
        for (var tick = 0; tick < Ticks; tick++)
        {
            var at = 0.005 + 0.45 * dice.Fraction() * dice.Fraction();
            var pitch = 4000 - 5200 * at + dice.Between(0, 900);
            net.Add(Wave.Burst(pitch, 0.014, tick, 1.2), at, 0.25 * (1 - 2 * at), dice.Between(-0.5f, 0.5f));
        }
        return net.Filtered(Filter.LowPass(7500)).Add(Wave.Tone(0.3, time => 120 - 130 * time).Shaped(Envelope.Hit(0.015, 0.28)), 0, 0.7);
    }
}
