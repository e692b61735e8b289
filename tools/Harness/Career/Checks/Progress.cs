namespace Game.Testing;

/// <summary>The tireless player is stuck when he has seen nothing new for a minute, also when he goes round in circles.</summary>
sealed class Progress
{
    const float StallSeconds = 5;

    readonly HashSet<int> sights = [];
    float lastNews;

    /// <summary>He may be about to be stuck.</summary>
    public bool IsStalled => sights.Count > 0 && Clock.Real - lastNews > StallSeconds;

    /// <summary>Whatever he sees next is new.</summary>
    public void Forget() => sights.Clear();

    public void Watch(Person person)
    {
        var sight = new HashCode();
        var matches = CompetitionManager.Instance.TemporadaOrNone?.PartidosAcumulados;
        sight.Add((MatchINFO.Time, MatchINFO.Result, TutorialManager.Instance.m_currentStepProgress, matches));
        foreach (var widget in person.View) sight.Add(widget is Button ? widget.Name : "");
        if (sights.Add(sight.ToHashCode())) lastNews = Clock.Real;
        else if (Clock.Real - lastNews > Person.PatienceSeconds) throw new StuckException("nothing new has happened for a minute");
    }
}
