namespace Forge.Synth;

/// <summary>A bar written in sixteen letters, one for each quarter of a beat: "." rests, "-" holds, and any other letter strikes.</summary>
static class Rhythm
{
    const double LetterBeats = 0.25;

    public readonly record struct Stroke(char Letter, double Start, double Beats)
    {
        /// <summary>An "o" is struck softly.</summary>
        public double Force => Letter == 'o' ? 0.5 : 1;
    }

    public static IEnumerable<Stroke> Strokes(string bar)
    {
        if (bar.Length * LetterBeats != Tune.BeatsInBar) throw new ContentException($"the rhythm '{bar}' does not fill a bar");
        for (var place = 0; place < bar.Length; place++)
        {
            if (bar[place] is '.' or '-') continue;
            var held = bar.Skip(place + 1).TakeWhile(letter => letter == '-').Count();
            yield return new(bar[place], place * LetterBeats, (1 + held) * LetterBeats);
        }
    }
}
