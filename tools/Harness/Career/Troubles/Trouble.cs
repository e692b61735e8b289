namespace Game.Testing;

/// <summary>Something that befalls the tireless player at random moments, and that his career must survive.</summary>
public abstract class Trouble(float meanSecondsBetween)
{
    float? secondsLeft;

    public int Count { get; private set; }

    /// <summary>After every frame.</summary>
    /// <param name="mayStrike">False while he is looked at: trouble that comes then could hide that he is stuck.</param>
    internal virtual void Follow(Life life, bool mayStrike)
    {
        if (!mayStrike) return;
        secondsLeft = (secondsLeft ?? -meanSecondsBetween * MathF.Log(1 - life.Person.Whims.Fraction())) - life.Game.Game.FrameSeconds;
        if (secondsLeft > 0) return;
        secondsLeft = null;
        Count++;
        Strike(life);
    }

    /// <summary>May throw an Interruption.</summary>
    protected abstract void Strike(Life life);

    /// <summary>Nothing of it is left, so game and account can be compared.</summary>
    internal virtual bool IsOver => true;
}
