namespace Game.Minigames;

/// <summary>Turns a card of the memory game as soon as a finger comes down on it.</summary>
public sealed class ClickController : Component
{
    [Child(".")] readonly Shuffle oShuffle = null!;

    public void Watch(MemoryCard card) => card.Get<Button>().Held += isDown =>
    {
        if (isDown && !oShuffle.GetLogic().bPausa && !oShuffle.banimation) card.Show();
    };
}
