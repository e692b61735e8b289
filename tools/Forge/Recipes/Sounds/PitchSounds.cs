using Forge.Synth;

namespace Forge.Recipes;

/// <summary>What the microphones beside the pitch hear.</summary>
sealed class PitchSounds : SoundRecipe
{
    /// <summary>The game plays kicks at 0.5 to 1.1 times their pitch, so they are made this much too high.</summary>
    const double KickHeight = 1.3;

    protected override string[] Uses => [Crowd, Pitchside];
    protected override Take[] Takes =>
    [
        // The game plays "whistle" and "whistle-full-time" at a third of their volume.
        new("whistle", -14, () => Whistle((0, 0.38))),
        new("whistle-half-time", -21, () => Whistle((0, 0.3), (0.5, 0.85))),
        new("whistle-full-time", -11, () => Whistle((0, 0.3), (0.5, 0.3), (1, 1.15))),
        new("pass-1", -19, () => Kick(0.1, 1)),
        new("pass-2", -19, () => Kick(0.25, 2)),
        new("pass-3", -19, () => Kick(0.4, 3)),
        new("shot-1", -16, () => Kick(0.8, 4)),
        new("shot-2", -16, () => Kick(0.9, 5)),
        new("shot-3", -16, () => Kick(1, 6)),
        new("ball-touch", -18, () => new Mix(0.5).Add(BallSounds.Kick(0.05, 1.15, 7)).In(Room.Small, 0.1).FadingOut(0.1)),
        new("ball-flight-1", -23, () => Flight(0.8, 2200, 1)),
        new("ball-flight-2", -23, () => Flight(0.65, 3000, 2)),
        new("post", -16, Post),
        new("gloves", -18, Gloves),
        new("net", -19, () => BallSounds.Net(0.9).In(Room.Small, 0.1).FadingOut(0.2)),
        new("goal", -15, Goal),
        new("target", -18, Target),
        new("retry", -21, Retry),
    ];

    static Mix Whistle(params (double Start, double Seconds)[] blows)
    {
        var mix = new Mix(blows[^1].Start + blows[^1].Seconds + 1.3);
        foreach (var (start, seconds) in blows) mix.Add(RefereeWhistle.Blow(seconds), start);
        return mix.In(Room.Stadium, 0.12).FadingOut(0.8);
    }

    /// <summary>The stands throw a hard kick back.</summary>
    static Mix Kick(double force, int seed) => new Mix(0.9)
        .Add(BallSounds.Kick(force, KickHeight, seed))
        .In(Room.Small, 0.12)
        .In(Room.Stadium, 0.05 + 0.12 * force)
        .FadingOut(0.6);

    /// <summary>The seams of the spinning ball chop the air.</summary>
    static Mix Flight(double seconds, double pitch, int seed) =>
        new Mix(seconds).Add(Wave.Whoosh(seconds, pitch, 500, 0.3, seed).Shaped(time => 1 + 0.35 * Math.Sin(Math.Tau * 17 * time)));

    /// <summary>A tube of 12 cm across and 2.5 mm thick rings at these pitches, each with a close twin; the ball thuds along.</summary>
    static Mix Post() => new Mix(1.8)
        .Add(Wave.Struck((178, 0.3, 0.6), (445, 1, 1), (452, 0.9, 0.6)), 0, 0.5)
        .Add(Wave.Struck((1260, 0.8, 0.8), (1281, 0.6, 0.5), (2415, 0.5, 0.5), (3905, 0.25, 0.3)), 0, 0.5)
        .Add(BallSounds.Kick(0.8, 1.1, 8), 0, 0.9)
        .In(Room.Stadium, 0.15)
        .FadingOut(0.8);

    /// <summary>Two hands, one just after the other.</summary>
    static Mix Gloves() => new Mix(0.6)
        .Add(Wave.Burst(950, 0.09, 1, 0.7).Plus(Wave.Thump(165, 60, 0.01, 0.12), 0.7).Driven(2), 0, 1, -0.1)
        .Add(Wave.Burst(1400, 0.07, 2, 0.7).Driven(2), 0.022, 0.6, 0.1)
        .Filtered(Filter.LowPass(5000))
        .In(Room.Small, 0.14)
        .FadingOut(0.2);

    /// <summary>The net, a deep boom, and those who see it first: the whole crowd follows half a second later.</summary>
    static Mix Goal()
    {
        const double Seconds = 2.2;
        var first = new Stands(Seconds, seed: 9).Utter(Cry.Cheer with { Seconds = 1.1 }, 500, Stands.Joining(0.1, 0.5), 0).Heard(0.4);
        var boom = new Mix(Seconds).Add(Wave.Thump(52, 70, 0.06, 1.1).Driven(1.5f));
        return new Mix(Seconds).Layer(BallSounds.Net(Seconds), -3).Layer(boom, -6).Layer(first, -1).FadingOut(0.9);
    }

    /// <summary>A board that is knocked over, and a bell for the hit.</summary>
    static Mix Target() => new Mix(1.2)
        .Add(BallSounds.Kick(0.5, 1.5, 10).Plus(Wave.Struck((310, 0.16, 0.8), (740, 0.1, 0.6))), 0, 0.8)
        .Add(Wave.Struck((1175, 0.9, 0.5), (2350, 0.4, 0.15)), 0.03)
        .Add(Wave.Struck((1760, 1, 0.5), (3520, 0.4, 0.12)), 0.11)
        .In(Room.Small, 0.15)
        .FadingOut(0.3);

    /// <summary>Time is sucked backwards.</summary>
    static Mix Retry() => new Mix(1.5)
        .Add(Wave.Whoosh(0.9, 300, 4200, 0.88, 3), 0, 1, -0.3)
        .Add(Wave.Whoosh(0.9, 450, 3000, 0.85, 4), 0, 1, 0.3)
        .Add(Wave.Thump(75, 120, 0.03, 0.35), 0.85, 0.6)
        .In(Room.Hall, 0.2)
        .FadingOut(0.5);
}
