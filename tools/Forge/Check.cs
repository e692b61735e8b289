namespace Forge;

/// <summary>A rule that content must keep. Each fault begins with "file:line: ", so that an editor can go there.</summary>
abstract class Check
{
    public abstract IEnumerable<string> Faults();
}
