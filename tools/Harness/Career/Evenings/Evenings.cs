using Engine.Testing;

namespace Game.Testing;

/// <summary>A career lived two hours a day, with the game closed in between. It watches the player and notes what he gets.</summary>
public sealed class Evenings : IDisposable
{
    static readonly TimeSpan length = TimeSpan.FromHours(2), day = TimeSpan.FromDays(1);
    /// <summary>What "forge matches --played" finds for a match with its plays.</summary>
    static readonly TimeSpan realMatch = TimeSpan.FromMinutes(2);

    readonly Life life;
    Evening tonight = new();
    DateTime? began;
    Belongings? had;
    TimeSpan savedByPaper;
    bool wasInMatch;

    public Evenings(Life life)
    {
        this.life = life;
        life.Person.AimsHigh = true;
        TestGame.FrameEnded += Watch;
    }

    /// <summary>The match that is on at its end is finished. The tutorial takes its time, but what it gives does not count.</summary>
    public Evening LiveNext()
    {
        if (began is { } yesterday) life.Game.Restart((yesterday + day - Clock.Now).TotalHours);
        var isFirst = began is null;
        (began, tonight) = (Clock.Now, new());
        if (isFirst)
        {
            // The opening match has no paper form.
            if (life.Paper is not null && TutorialManager.Instance.CurrentStep != TutorialSteps.Finished)
                (TutorialManager.Instance.SkipTutorialMatch, savedByPaper) = (true, realMatch);
            life.LiveTutorial();
            MakeUpForPaper();
            (tonight, had) = (new(), null);
        }
        while (Clock.Now - began < length) LiveMatchday();
        return tonight;
    }

    void LiveMatchday()
    {
        var (waited, negotiations, boxes) = (life.Person.Waited, life.Person.Negotiations, life.Person.WonBoxesOpened);
        life.LiveMatchday();
        var wait = life.Person.Waited - waited;
        tonight.Waited += wait;
        if (wait > tonight.LongestWait) tonight.LongestWait = wait;
        tonight.Negotiations += life.Person.Negotiations - negotiations;
        tonight.WonBoxesOpened += life.Person.WonBoxesOpened - boxes;
        MakeUpForPaper();
    }

    void MakeUpForPaper()
    {
        if (life.Paper is not null && savedByPaper > TimeSpan.Zero) life.Game.Minimise(savedByPaper);
        savedByPaper = TimeSpan.Zero;
    }

    void Watch()
    {
        var isInMatch = MatchMNG.InstanceOrNone is not null;
        if (isInMatch) savedByPaper += (wasInMatch ? TimeSpan.Zero : realMatch) - TimeSpan.FromSeconds(Clock.RealFrame);
        wasInMatch = isInMatch;
        if (!CareerTry.IsAtHome) return;
        var has = Belongings.Now();
        if (had is { } before) has.AddGainsTo(tonight, before);
        had = has;
    }

    public void Dispose() => TestGame.FrameEnded -= Watch;
}
