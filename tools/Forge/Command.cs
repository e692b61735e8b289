namespace Forge;

/// <summary>Something that authors can ask for: "./forge NAME OPTIONS". Every class of this kind is found by itself.</summary>
abstract class Command
{
    public abstract string Name { get; }
    public virtual string Options => "";
    /// <summary>One line for the list of commands.</summary>
    public abstract string What { get; }
    /// <summary>Returns the exit code.</summary>
    public abstract int Run(Arguments arguments);
}
