using Engine.Testing;
using Game.Testing;

namespace Forge.Figures;

sealed class CollectionScrolled : Figure
{
    /// <summary>To the end and back, so that every card was seen, then a flick after which the page runs on by itself.</summary>
    const string Script = """
        expect Button_Play
        wait 1
        tap Container_Resp/Button_Training
        wait 2
        swipe 0.5 0.85 0.5 0.2 0.1
        wait 2
        swipe 0.5 0.2 0.5 0.85 0.1
        wait 2
        swipe 0.5 0.85 0.5 0.4 0.2
        measure 30
        """;

    public override string Name => "menu: a frame of the collection of all cards being scrolled";
    public override string Budget => "33.3 ms";

    public override string Measure() => FrameCosts.AllIn(PlayInWindow(Script, prepare: CareerWithAllCards)).Last().Summary;

    static void CareerWithAllCards(string data)
    {
        using var career = new CareerTry();
        PlayfabManager.Instance.GrantGifts([.. CardsManager.Instance.CardsDictionary.Keys.Select(id => $"Item,{id}")], null);
        career.Settle();
        career.CopyTo(data);
    }
}
