using Engine.Testing;

namespace Game.Testing;

/// <summary>The game is dropped without a clean close and started again. He must find again what he had.</summary>
public sealed class Restarts(float meanSecondsBetween) : Trouble(meanSecondsBetween)
{
    /// <summary>A purchase that was on its way may be undone as a whole, so he is owed the lesser of now and of then.</summary>
    const int FramesOnTheWay = 2;

    Possessions? earlier, owed;
    int framesLeft;

    internal override void Follow(Life life, bool mayStrike)
    {
        if (owed is not null && CareerTry.IsAtHome)
        {
            Possessions.OrNone()!.MustHold(owed);
            owed = null;
        }
        if (framesLeft == 0) base.Follow(life, mayStrike);
        else if (mayStrike && --framesLeft == 0) throw new Interruption(() => Kill(life.Person));
    }

    protected override void Strike(Life life) => (earlier, framesLeft) = (Possessions.OrNone(), FramesOnTheWay);

    void Kill(Person person)
    {
        if (earlier is not null) owed ??= Possessions.OrNone()?.Least(earlier);
        Log.Write("KILL", $"killed among {Sight.Describe()}");
        person.Game.Kill();
        person.Game.Launch();
        person.Pause();
    }
}
