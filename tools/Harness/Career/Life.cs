using Engine.Testing;

namespace Game.Testing;

/// <summary>
/// A career lived without a window, through the real screens, by a player who never tires. It fails when he is stuck, when the game
/// logs an error, or when its numbers and the account's differ on Home.
/// </summary>
public sealed class Life : IDisposable
{
    const string PlayButton = "Container_NextMatch/Button_Play";
    const float NewsSeconds = 2;
    static readonly TimeSpan breakForEnergy = TimeSpan.FromMinutes(1);

    readonly List<Errand> errands = [.. Person.Everyone<Errand>()];
    readonly HashSet<int> seenToday = [];
    float lastNews;

    /// <param name="isOnPaper">Matches are played without their plays.</param>
    /// <param name="isNewPlayer">It begins with the very first start of the game. Else the tutorial is over.</param>
    public Life(int seed, bool isOnPaper, bool isNewPlayer = false, float? frameSeconds = null)
    {
        Window.Resize(new(540, 960));
        var frame = frameSeconds ?? (isOnPaper ? 1 / 10f : 1 / 30f);
        Game = isNewPlayer ? CareerTry.Installed(seed, frame) : new(seed, frame);
        if (isNewPlayer) Game.Launch();
        Person = new(Game, seed);
        if (isOnPaper) Paper = new(seed);
        else TestGame.FrameEnded += SwipeByItself;
    }

    public CareerTry Game { get; }
    public Person Person { get; }
    public PaperMatches? Paper { get; }
    public static Temporada Season => CompetitionManager.Instance.TemporadaActual;

    public static bool IsOnHome(Person person) =>
        CareerTry.IsAtHome && !ZVPopUpMNG.Instance.ThereIsAnActivePopup && !TutorialManager.Instance.PlayingTutorial
        && person.Reaches(PlayButton);

    /// <summary>Up to the guide's goodbye, or until something else holds.</summary>
    public void LiveTutorial(Func<bool>? until = null)
    {
        seenToday.Clear();
        for (; TutorialManager.Instance.CurrentStep != TutorialSteps.Finished && until?.Invoke() != true; Person.Pause())
        {
            Watch();
            Person.Act();
        }
    }

    public void LiveSeason()
    {
        for (var season = Season.AñoActual; Season.AñoActual == season;) LiveMatchday();
    }

    /// <summary>From Home over his errands and the match back to Home.</summary>
    public void LiveMatchday()
    {
        seenToday.Clear();
        // The newspaper may still take him to the social page, and would do so in the middle of an errand.
        Person.Pause(NewsSeconds);
        foreach (var errand in errands)
        {
            GoHome();
            if (errand.IsDue(Person)) errand.Do(Person);
        }
        var today = Today;
        while (Today == today)
        {
            GoHome();
            while (PlayerMNG.Instance.getEnergyPieces() < ZVValues.ENERGY_CONSUMPTION_PER_MATCH) WaitForEnergy();
            Watch();
            Person.TryTap(PlayButton);
            Person.Pause();
            GoHome();
        }
        Person.Matchdays++;
        AccountAgrees.Check(Game);
    }

    static (int, int, int, int) Today =>
        (Season.AñoActual, Season.SemanaActualJugador, Season.IndiceSiguienteCompeticionJugador, Season.PartidosAcumulados);

    void WaitForEnergy()
    {
        Person.WaitFor(breakForEnergy);
        lastNews = Clock.Real;
        if (Person.Waited > TimeSpan.FromDays(Person.Matchdays + 1)) throw new StuckException("his energy does not come back");
    }

    void GoHome()
    {
        for (; !IsOnHome(Person); Person.Pause())
        {
            Watch();
            Person.Act();
        }
    }

    /// <summary>He is stuck when he has seen nothing new for a minute, also when he goes round in circles.</summary>
    void Watch()
    {
        var sight = new HashCode();
        sight.Add((MatchINFO.Time, MatchINFO.Result, TutorialManager.Instance.StepProgress, CompetitionManager.Instance.TemporadaOrNone?.PartidosAcumulados));
        foreach (var widget in Person.View) sight.Add(widget is Button ? widget.Name : "");
        if (seenToday.Add(sight.ToHashCode())) lastNews = Clock.Real;
        else if (Clock.Real - lastNews > Person.PatienceSeconds) throw new StuckException("nothing new has happened for a minute");
    }

    static void SwipeByItself()
    {
        if (MatchMNG.InstanceOrNone is { } match && !TutorialManager.Instance.OnTutorialMatch) match.Object.GetOrAdd<AutoPlayer>();
    }

    public void Dispose()
    {
        TestGame.FrameEnded -= SwipeByItself;
        Paper?.Dispose();
        Game.Dispose();
    }
}
