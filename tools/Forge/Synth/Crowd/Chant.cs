/*
 * Holds the songs of the stands and turns one into the voice of a single fan. By draws that fan's
 * errors once, then gives Fan.Utter a function from time to pitch, vowel and level, which walks
 * through the tune note by note. Pitch and vowel glide at the start of a note, and the level dips
 * to zero between notes.
 */
namespace Forge.Synth;

/// <summary>A song of the stands: a tune, and vowels that its notes take in turn.</summary>
sealed record Chant(Tune Tune, string Vowels)
{
    /// <summary>
    /// A note without a length keeps the one before it, also across a bar line: "A3:1 A3:.5 C4
    /// D4:2" fills 1 + 0.5 + 0.5 + 2 = 4 beats.
    /// </summary>
    public static readonly Chant
        Rise = new(new("A3:1 A3:.5 C4 D4:2 | D4:.5 C4 D4 F4 E4:2 | E4:1 D4:.5 C4 D4:1 A3 | C4 G3 A3:1.5 -:.5 |"), "ooeaoeoeaaeoaeoa"),
        Harbour = new(new("G3:.5 B3 D4:1 D4 B3 | E4:1.5 D4:.5 B3:2 | C4:.5 C4 C4 E4 D4:1 B3 | A3 B3 G3:1.5 -:.5 |"), "aaeoaoeoaaaeoaoeo"),
        ComeOn = new(new("D4:.5 D4 B3:1 -:2 | E4:.5 D4 B3 A3 B3:1 - |"), "aoeaeaoe"),
        Carousel = new(new("""
            E4:.75 D4:.25 C4:1 C4:.5 D4 E4:1 | F4 D4 D4:1.5 -:.5 | D4:.75 C4:.25 B3:1 G3:.5 A3 B3:1 | C4 E4 C4:1.5 -:.5 |
            """), "aaaaaoeo"),
        Visitors = new(new("""
            B3:1.5 G3:.5 E3:1 G3 | A3:.5 A3 B3:1 F#3:2 | B3:1.5 G3:.5 E3:1 G3 | F#3:.5 G3 F#3:1 E3:1.5 -:.5 |
            """), "oaoeaaeo"),
        Anthem = new(new("""
            A3:1 D4:1.5 E4:.5 F#4:1 | G4:1.5 F#4:.5 D4:2 | B3:1 D4:1.5 E4:.5 F#4:1 | E4:3 -:1 |
            A3:1 D4:1.5 E4:.5 F#4:1 | G4:1.5 F#4:.5 E4:1 D4 | E4:1.5 D4:.5 C#4:1 E4 | D4:3 -:1 |
            """), "oaeaoeao");

    /// <summary>How long tongue and pitch need from one note to the next.</summary>
    const double GlideSeconds = 0.07;

    public double Beats => Tune.Beats;

    /// <summary>As one fan sings it: a little off, and now and then an octave away.</summary>
    public float[] By(DiceCup dice, double beatSeconds)
    {
        var fan = new Fan(dice, force: 0.75);
        var off = dice.Around(0.25) + (dice.Fraction() < 0.15 ? -12 : 0);
        // Drawn once per note, ahead of the singing; a draw inside the function would make the
        // pitch jump from call to call.
        var slips = Tune.Notes.ConvertAll(_ => dice.Around(0.2));
        // Kept between calls and only ever raised, so the times must come in rising order.
        var sung = 0;
        return fan.Utter(Beats * beatSeconds, time =>
        {
            while (sung + 1 < Tune.Notes.Count && Tune.Notes[sung + 1].Start * beatSeconds <= time) sung++;
            var note = Tune.Notes[sung];
            var since = time - note.Start * beatSeconds;
            var arrived = Math.Clamp(since / GlideSeconds, 0, 1);
            // Glides from the key before: 0.035 seconds into a step of three semitones it has
            // risen by 1.5. The first note starts from its own key.
            var key = double.Lerp(Tune.Notes[Math.Max(0, sung - 1)].Key, note.Key, arrived) + off + slips[sung];
            // Falls from 1 to 0 over the last 0.07 seconds of the note and stays 0 through a rest.
            var remaining = Math.Clamp((note.Beats * beatSeconds - since) / GlideSeconds, 0, 1);
            var level = remaining * arrived * (0.7 + 0.3 * Math.Exp(-since / 0.25));
            // Each note opens on 'l' and reaches its vowel along with its pitch. The vowels start
            // again when they run out, so they may be fewer than the notes.
            return new(Note.PitchOf(key), Vowel.Of('l').Towards(Vowel.Of(Vowels[sung % Vowels.Length]), arrived), level);
        });
    }
}
