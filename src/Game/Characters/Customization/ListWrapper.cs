namespace Game.Characters.Customization;

/// <summary>The places in a palette that one variant of an item may take.</summary>
public sealed class ListWrapper
{
    public List<int> myList = [];

    public int this[int index] { get => myList[index]; set => myList[index] = value; }
}
