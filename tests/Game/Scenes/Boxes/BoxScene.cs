namespace Tests.Visual;

/// <summary>A scene at Home in which boxes are opened.</summary>
abstract class BoxScene : MenuScene
{
    protected const string Continue = "Label_Continue";

    protected static PlayerMNG Player => PlayerMNG.Instance;
    protected static InventoryManager Inventory => InventoryManager.Instance;
    protected static RewardsPanel? Panel => RewardsInstanceGUI.Instance.Object.All<RewardsPanel>().SingleOrDefault();
    protected static int Copies => Inventory.PlayerCards.Values.Sum(card => card.GetAggregatedCardAmount());

    /// <summary>Taps through the opening, back to Home. Returns what the pile of cards said at each thing.</summary>
    /// <param name="pictures">The beginning of the pictures' names. Without it none are taken.</param>
    protected List<string> TapThrough(string? pictures = null)
    {
        var counts = new List<string>();
        while (true)
        {
            Expect(Continue);
            Seconds(0.4f);
            var isSummary = Panel!.Find("Table_Cards").Active;
            if (pictures is not null) Picture($"{pictures} {(isSummary ? "summary" : $"{counts.Count}")}");
            if (!isSummary) counts.Add(Panel.Find<Label>("Container_Box/Anim_BoxOpening_Goals/Container_Card_Left/Label_Card_Num").Text);
            Tap(Continue);
            if (isSummary) break;
        }
        Expect("Button_FreeBox");
        Career.Settle();
        Seconds(0.5f);
        return counts;
    }
}
