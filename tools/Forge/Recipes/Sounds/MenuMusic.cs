/*
 * Builds the 48-bar menu tune as a single take. The chord string fixes the length, one chord to a
 * bar, and the named ranges cut the same bars into sections. Play starts the eight-bar tunes at
 * bar numbers and gives the accompaniment its patterns by section, leaving the longer parts to
 * Keys, Guitarist and Bassist. Chords, ranges and the bare bar numbers in Play must agree, so a
 * bar added to one moves all that follow it in the others.
 */
using Forge.Synth;
using static Forge.Synth.Drums;
using static Forge.Synth.Instruments;

namespace Forge.Recipes;

/// <summary>
/// The game's own tune, heard longer than any other: sunny and unhurried, in D major. Verse, chorus, a breath, the chorus again.
/// </summary>
sealed class MenuMusic : SoundRecipe
{
    /// <summary>
    /// The space at the end of each string keeps the last chord apart from the next string's first:
    /// without it "A" and "Bm7" would run together.
    /// </summary>
    const string VerseChords = "Bm7 Gmaj7 D A Bm7 Gmaj7 Em7 A ", ChorusChords = "Gmaj7 A F#m7 Bm7 Gmaj7 A D Dadd9 ";
    /// <summary>
    /// 4 + 8 + 8 + 8 + 8 + 8 + 4 = 48 bars: intro, two verses, chorus, breath, chorus, outro.
    /// </summary>
    const string Chords = "Dadd9 Gmaj7 Dadd9 Asus " + VerseChords + VerseChords + ChorusChords
        + "Em7 F#m7 Gmaj7 Gmaj7 Em7 F#m7 Gmaj7 Asus " + ChorusChords + "Gmaj7 Dadd9 Em7 Asus";

    /// <summary>
    /// Bars count from zero and the end of a range is left out, so 4..20 is sixteen bars. The
    /// second verse lies inside the verses: a part given both would play there twice.
    /// </summary>
    static readonly Range intro = ..4, verses = 4..20, secondVerse = 12..20;
    static readonly Range chorus = 20..28, breath = 28..36, lastChorus = 36..44, outro = 44..;

    static Tune Verse => new("""
        -:.5 F#5 F#5 E5 F#5:1 D5:.5 B4 | D5:1.5 B4:.5 -:2 | -:.5 F#5 F#5 E5 F#5:1 A5:.5 F#5 | E5:2 - |
        -:.5 F#5 F#5 E5 F#5:1 D5:.5 B4 | D5:1.5 E5:.5 F#5:1 G5 | G5:1.5 F#5:.5 E5:1 D5 | E5:3 -:1 |
        """);
    /// <summary>
    /// Fills the holes in the verse: in its second and fourth bars the verse rests for the last two
    /// beats, and the bell comes in there. The last bar climbs into the chorus.
    /// </summary>
    static Tune Answer => new("-:4 | -:2.5 F#5:.5 A5 B5 | A5:2 - | -:2 C#6:.5 B5 A5 E5 | F#5:2 - | -:4 | -:4 | -:2 A5:.5 B5 C#6 E6 |");
    static Tune Chorus => new("""
        B4:.5 D5 G5:1 F#5:.75 G5 A5:.5 | A5:1.5 E5 -:1 | C#5:.5 E5 A5:1 F#5:.75 A5 B5:.5 | B5:1.5 F#5 -:1 |
        B5:.75 A5 G5:.5 F#5:1 G5 | A5:.75 G5 F#5:.5 E5:1 C#5 | D5:.75 E5 F#5:.5 A5:1 F#5:.5 E5 | D5:3 -:1 |
        """);
    static Tune Breath => new("B4:3 D5:1 | C#5:2 A4 | B4:1.5 D5:.5 F#5:2 | -:4 | G5:3 F#5:1 | E5:2 C#5 | D5:1.5 E5:.5 F#5:2 | E5:3 -:1 |");

    protected override string[] Uses => [Band];
    protected override Take[] Takes => [new("music-menu", -16, Play)];

    /// <summary>
    /// Some parts cross the sections on purpose: the toms lead into each chorus from the bar before
    /// it, the steady kick returns at bar 34, two bars before the last chorus, and strings and bass
    /// drop out for the final two bars.
    /// </summary>
    static Mix Play() => new Song(108, Chords)
        .With(0, 0.15, part => part.Plays(Marimba, Verse, [4, 12]).Plays(Marimba, Chorus, [20, 36]).Echoed(0.75, 0.16))
        .With(-6, -0.35, part => part.Plays(Bell, Answer, [12]))
        .With(-3, -0.1, part => part.Plays(Flute, Breath, [28]).Plays(Flute, Chorus, [20]).Echoed(1.5, 0.12))
        .With(-2, -0.1, part => part.Plays(Brass, Chorus, [36], octaves: -1))
        .With(-4, 0, Keys)
        .With(-5, -0.45, Guitarist)
        .With(-9, 0, part => part.Chords(Strings, "D4", "x---------------", 20..46))
        .With(-8, 0, part => part
            .Beats(Clap, "....x.......x...", secondVerse, chorus, lastChorus)
            .Beats(Snare, "....o.......o...", 4..28, lastChorus))
        .With(-12, -0.3, part => part.Beats(Conga, "...o..x....o.ox.", 12..44).Beats(Tom, "..........o.xoxx", 19..20, 35..36))
        .With(-15, 0.4, part => part.Beats(Shaker, "o.xoo.xoo.xoo.xo", ..).Beats(OpenHat, "..o...o...o...o.", chorus, lastChorus))
        .With(-14, -0.4, part => part.Beats(Crash, "x...............", 20..21, 28..29, 36..37, 44..45))
        .WithDry(-2, Bassist)
        .WithDry(-5, part => part.Beats(Kick, "x.....o.x.......", verses).Beats(Kick, "x...x...x...x...", chorus, 34..44))
        .In(Room.Hall, 0.2);

    /// <summary>
    /// The six ranges follow on from each other without a gap or an overlap, so the piano carries
    /// the harmony through the whole song.
    /// </summary>
    static void Keys(Part part) => part
        .Chords(ElectricPiano, "G3", "x-----------....", intro, 0.02)
        .Chords(ElectricPiano, "G3", "x--...o-..x--...", verses)
        .Chords(ElectricPiano, "A3", "x-.x-.x-..x-.o-.", chorus)
        .Chords(ElectricPiano, "G3", "x--------------.", breath, 0.02)
        .Chords(ElectricPiano, "A3", "x-.x-.x-..x-.o-.", lastChorus)
        .Chords(ElectricPiano, "G3", "x-----------....", outro, 0.02);

    static void Guitarist(Part part)
    {
        // The cast gives the list a type, which foreach cannot work out by itself. The guitar is
        // silent in the first verse, the first chorus and the first half of the breath.
        foreach (var bars in (Range[])[intro, secondVerse, 32..]) part.Picks(Guitar, "B3", "1.23.24.3.2.13.2", bars, ringBeats: 0.75);
    }

    /// <summary>
    /// The bass waits for the verse, and rests for the first two bars of the breath.
    /// </summary>
    static void Bassist(Part part) => part
        .Walks(Bass, "1--..1-.1--.5-..", verses)
        .Walks(Bass, "1-.1-.8.1-.1-.5-", chorus)
        .Walks(Bass, "1-----------....", 30..36)
        .Walks(Bass, "1-.1-.8.1-.1-.5-", lastChorus)
        .Walks(Bass, "1-----------....", 44..46);
}
