using Game.Testing;

namespace Forge.Soaking;

/// <summary>The same tries with several setups side by side: at several frame rates, or with little and much anticipation.</summary>
sealed class Comparison(List<PlaySoaker> soakers, List<StoredPlay> plays, SCSequenceDifficulty difficulty)
{
    /// <summary>Points of percent by which a play's figures may differ between two monitors.</summary>
    const float Allowed = 10;
    /// <summary>With so many tries chance explains no more than about ten points.</summary>
    const int MostTries = 320;
    /// <summary>Among hundreds of plays a few are unlucky in their first tries, so none is found guilty on fewer.</summary>
    const int FewestForVerdict = 80;

    int tries;

    public IReadOnlyList<StoredPlay> Plays => plays;
    public List<List<Attempt>> Columns(Predicate<StoredPlay> belongs) =>
        soakers.ConvertAll(soaker => soaker.Attempts.FindAll(attempt => belongs(attempt.Play)));

    public void Try(int times) => Try(plays, times);

    /// <summary>
    /// For setups that must not matter. A play whose figures lie too far apart gets twice the tries, again and again, until the gap
    /// has closed or is more than chance.
    /// </summary>
    public List<Fault> FindDifferences()
    {
        var suspects = plays;
        while (tries < MostTries && (suspects = suspects.FindAll(IsUndecided)).Count > 0) Try(suspects, tries);
        return [.. plays.Where(play => GapOf(play).IsSurelyAbove(Allowed)).Select(play =>
            new Fault(play.Name, $"its figures lie {GapOf(play)} points apart, more than {Allowed} beyond chance", $"{difficulty}"))];
    }

    bool IsUndecided(StoredPlay play) =>
        GapOf(play) is { Points: > Allowed } gap && (tries < FewestForVerdict || !gap.IsSurelyAbove(Allowed));
    Gap GapOf(StoredPlay play) => Gap.Widest(Columns(one => one == play));

    void Try(List<StoredPlay> some, int times)
    {
        foreach (var soaker in soakers)
            using (soaker)
                foreach (var play in some)
                    for (var number = 1; number <= times; number++) soaker.Try(play, difficulty, tries + number);
        tries += times;
    }
}
