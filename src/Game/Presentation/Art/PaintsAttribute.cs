namespace Game.Presentation;

/// <summary>Marks a static method as the painter of the pictures that begin with a word.</summary>
public sealed class PaintsAttribute(string word) : FoundAttribute
{
    public string Word => word;
}
