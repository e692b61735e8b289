namespace Game.Testing;

/// <summary>
/// How the tireless player answers one thing that the game puts before him. Every class of this kind is found by itself.
/// </summary>
public abstract class Habit
{
    /// <summary>From this rank on a habit is also followed in the middle of an errand: for what covers all else, such as a popup.</summary>
    public const int Interruption = 10;

    /// <summary>Those of a higher rank are asked first.</summary>
    public virtual int Rank => 0;

    /// <summary>Does one step and answers true, or answers false when its thing is not there.</summary>
    public abstract bool Act(Person person);
}
