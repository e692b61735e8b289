/*
 * Gives scenes on the training page a common start, short ways to the parts of the page, and taps
 * on cards by their ID. StartOnPage comes first, because the page is looked up below the
 * navigation at each use. TapCard relies on PlaceOfCard, which scrolls to the card and waits until
 * the page stands still before it reads the place.
 */
using Tests.Economy;

namespace Tests.Visual;

/// <summary>A scene on the Training page.</summary>
abstract class TrainingPageScene : MatchDayScene
{
    protected const string Details = "Panel_CardDetails/", Compare = "Panel_CardCompare/Container_Base/";

    protected virtual string Language => "English";

    protected static InventoryManager Inventory => InventoryManager.Instance;
    protected static InventoryGUI Page => Hub.InventoryGUI;
    protected static Scroll PageScroll => Navigation.Find<Scroll>("Panel_MainNav/ScrollView/Table/Container_Training/ScrollView");
    protected static SceneObject Table => PageScroll.Find("Table");
    protected static SceneObject Root => Navigation.Object.Parent!;

    protected void StartOnPage(params (string Id, int Copies)[] cards)
    {
        StartAtHome();
        Texts.Language = Language;
        foreach (var (id, copies) in cards) Career.GiveCards(id, copies);
        TapAndWait("Container_Resp/Button_Training");
    }

    protected static CardBase Card(string id) => CardsManager.Instance.GetCardByID(id)!;
    protected static string TextOf(string path) => Root.Find<Label>(path).Text;
    /// <summary>
    /// Looks at the part before the first slash alone, so a constant such as Compare can be passed
    /// as it is and stands for Panel_CardCompare.
    /// </summary>
    protected static bool IsOpen(string panel) => Root.FindOrNone(panel.Split('/')[0]) is not null;

    protected static IEnumerable<string> CardsIn(string part) =>
        Table.Find(part).All<InventoryCardConfigurer>().Select(widget => widget.CardData.ID);

    /// <summary>Scrolls to it first.</summary>
    protected Vector2 PlaceOfCard(string id)
    {
        // Single throws if the card is missing from the page or stands on it twice.
        var item = Table.All<InventoryCardConfigurer>().Single(widget => widget.CardData.ID == id).Find<Button>("Button_Item");
        PageScroll.GoTo(item);
        Until("the page stands still", () => !PageScroll.IsMoving);
        // The position is in the units of the layout, and the root's scale turns it into a place
        // in the window.
        var middle = item.Position * item.Root!.Scale;
        return new(middle.X, middle.Y);
    }

    protected void TapCard(string id)
    {
        Running.Tap(PlaceOfCard(id));
        Seconds(0.6f);
    }

    protected void SetCoins(int coins)
    {
        // Gives the difference, which may be negative: from 1000 coins to 100 it is -900.
        Career.Give(coins: coins - Player.getCoins);
        Check($"he has {coins} coins", () => Player.getCoins == coins);
    }
}
