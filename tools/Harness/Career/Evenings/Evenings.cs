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
    TimeSpan inMatch;

    public Evenings(Life life)
    {
        this.life = life;
        life.Person.AimsHigh = true;
        TestGame.FrameEnded += Watch;
    }

    /// <summary>The first one begins with the tutorial, if that is still to come. The match that is on at the end is finished.</summary>
    public Evening LiveNext()
    {
        tonight = new();
        if (began is { } yesterday) life.Game.Restart((yesterday + day - Clock.Now).TotalHours);
        began = Clock.Now;
        var negotiations = life.Person.Negotiations;
        while (Clock.Now - began < length) LiveMatchday();
        tonight.Negotiations = life.Person.Negotiations - negotiations;
        return tonight;
    }

    void LiveMatchday()
    {
        var waited = life.Person.Waited;
        inMatch = TimeSpan.Zero;
        life.LiveMatchday();
        var wait = life.Person.Waited - waited;
        tonight.Waited += wait;
        if (wait > tonight.LongestWait) tonight.LongestWait = wait;
        if (inMatch > TimeSpan.Zero && inMatch < realMatch) life.Game.Minimise(realMatch - inMatch);
    }

    void Watch()
    {
        if (MatchMNG.InstanceOrNone is not null) inMatch += TimeSpan.FromSeconds(Clock.RealFrame);
        if (!CareerTry.IsAtHome) return;
        var has = Belongings.Now();
        if (had is { } before) has.AddGainsTo(tonight, before);
        had = has;
    }

    public void Dispose() => TestGame.FrameEnded -= Watch;
}
