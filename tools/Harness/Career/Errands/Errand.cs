namespace Game.Testing;

/// <summary>
/// Something that the tireless player sets out from Home to do between two matches. He finds his way back by his habits.
/// Every class of this kind is found by itself.
/// </summary>
public abstract class Errand
{
    /// <summary>No trouble strikes while he does it next.</summary>
    public virtual bool IsSheltered => false;

    /// <summary>Asked once before each match, on Home.</summary>
    public abstract bool IsDue(Person person);

    public abstract void Do(Person person);
}
