namespace Game.Testing;

/// <summary>
/// How the tireless player answers one thing that the game puts before him. Every class of this kind is found by itself.
/// </summary>
public abstract class Habit
{
    /// <summary>Those of a higher rank are asked first: what covers other things, such as a popup.</summary>
    public virtual int Rank => 0;

    /// <summary>Does one step and answers true, or answers false when its thing is not there.</summary>
    public abstract bool Act(Person person);
}
