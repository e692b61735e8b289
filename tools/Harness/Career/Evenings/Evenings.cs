using Engine.Testing;

namespace Game.Testing;

/// <summary>A career lived two hours a day, with the game closed in between. It watches the player and notes what he gets.</summary>
public sealed class Evenings : IDisposable
{
    static readonly TimeSpan length = TimeSpan.FromHours(2), day = TimeSpan.FromDays(1);

    readonly Life life;
    Evening tonight = new();
    DateTime? began;
    Belongings? had;

    public Evenings(Life life)
    {
        this.life = life;
        Pace = new(life.Person.IsDiligent);
    }

    public Pace Pace { get; }

    /// <summary>The match that is on at its end is finished. The tutorial takes its time, but what it gives does not count.</summary>
    public Evening LiveNext()
    {
        if (began is { } yesterday) life.Game.Restart((yesterday + day - Clock.Now).TotalHours);
        var isFirst = began is null;
        (began, tonight) = (Clock.Now, new());
        if (isFirst)
        {
            life.LiveTutorial();
            TestGame.FrameEnded += Watch;
        }
        while (Clock.Now - began < length) LiveMatchday();
        Pace.Add(tonight);
        return tonight;
    }

    void LiveMatchday()
    {
        var waited = life.Person.Waited;
        life.LiveMatchday();
        if (life.Person.Waited - waited > tonight.LongestWait) tonight.LongestWait = life.Person.Waited - waited;
        Pace.LookAtCareer();
    }

    void Watch()
    {
        if (!CareerTry.IsAtHome) return;
        var has = new Belongings(life.Person.Deeds);
        if (had is not null) has.AddGainsTo(tonight, had);
        had = has;
    }

    public void Dispose() => TestGame.FrameEnded -= Watch;
}
