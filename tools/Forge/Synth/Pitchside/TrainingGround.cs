/*
 * Builds a looping background from four layers: wind, birds, kicks and distant calls. Each helper
 * fills a blank mix of the loop's length and hands it back, and Morning weighs the layers against
 * each other by measured loudness. Kicks, calls and birds draw in that order from one dice cup, so
 * an added or moved draw changes what follows for the same seed.
 */
namespace Forge.Synth;

/// <summary>A morning at the training ground: wind in the trees, birds, and others at work on the next pitch.</summary>
static class TrainingGround
{
    public static Mix Morning(double seconds, int seed)
    {
        var dice = new DiceCup(seed);
        var morning = new Mix(seconds, loops: true);
        var people = morning.Blank().Layer(Kickabout(morning.Blank(), dice), 0).Layer(Calls(morning.Blank(), dice), -3);
        // Layer evens out loudness first, so gains inside a helper only set proportions within its
        // own layer.
        return morning
            .Layer(Wind(morning.Blank(), seed), -4)
            .Layer(Birds(morning.Blank(), dice).In(Room.Stadium, 0.25), -3)
            .Layer(people.Filtered(Filter.LowPass(3800)).In(Room.Stadium, 0.35), -1);
    }

    static Mix Wind(Mix wind, int seed)
    {
        // A different seed for each side keeps the channels unalike, which makes the wind wide;
        // the drift ends at its starting level, so the loop's swell has no jump.
        foreach (var side in (int[])[-1, 1])
            wind.Add(Wave.Noise(wind.Seconds, seed + side).Shaped(Envelope.Drift(wind.Seconds, 4, 0.55f, seed + side)), 0, 1, side);
        return wind.Filtered(Filter.Band(420, 0.35), Filter.LowPass(5000));
    }

    /// <summary>Each bird has its own tree and its own song, which it repeats now and then.</summary>
    static Mix Birds(Mix birds, DiceCup dice)
    {
        const int Count = 5;
        for (var bird = 0; bird < Count; bird++)
        {
            var pitch = dice.Between(2300, 4600);
            var song = Enumerable.Range(0, dice.Whole(3, 8)).Select(_ => Chirp(pitch * dice.Between(0.85f, 1.25f), dice)).ToList();
            var side = dice.Between(-0.9f, 0.9f);
            var nearness = dice.Between(0.3f, 1);
            // The inner loop also moves the time on, so the 5 to 13 seconds of rest count from the
            // phrase's end; a phrase running past the end wraps to the start.
            for (double time = dice.Between(0, 7); time < birds.Seconds; time += dice.Between(5, 13))
                foreach (var chirp in song.Take(dice.Whole(2, song.Count + 1)))
                {
                    birds.Add(chirp, time, nearness, side);
                    time += chirp.Length / (double)Wave.Rate + 0.045;
                }
        }
        return birds;
    }

    static float[] Chirp(double pitch, DiceCup dice)
    {
        var seconds = dice.Between(0.05f, 0.17f);
        var sweep = dice.Between(-0.35f, 0.3f);
        var trill = dice.Between(0, 0.05f);
        // The level starts and ends at zero, so chirps don't click.
        return Wave.Tone(seconds, time => pitch * (1 + sweep * time / seconds + trill * Math.Sin(Math.Tau * 55 * time)))
            .Shaped(Envelope.Through((0, 0), (seconds * 0.3, 1), (seconds, 0)));
    }

    static Mix Kickabout(Mix kicks, DiceCup dice)
    {
        for (var time = 0.7; time < kicks.Seconds; time += dice.Between(0.9f, 3.4f))
        {
            var kick = BallSounds.Kick(dice.Between(0, 0.7f), dice.Between(0.9f, 1.15f), (int)time);
            kicks.Add(kick, time, dice.Between(0.3f, 1), dice.Between(-0.8f, 0.8f));
        }
        return kicks.Add(RefereeWhistle.Blow(0.25), kicks.Seconds * 0.62, 0.05, 0.6);
    }

    static Mix Calls(Mix calls, DiceCup dice)
    {
        // Cry.By varies the length by 0.6 to 1.4, giving shouts of 0.21 to 0.49 seconds.
        var call = Cry.Call with { Seconds = 0.35, Pitch = 210 };
        for (var time = 2.0; time < calls.Seconds; time += dice.Between(1.5f, 6))
            calls.Add(call.By(dice), time, dice.Between(0.4f, 1), dice.Between(-0.8f, 0.8f));
        return calls;
    }
}
