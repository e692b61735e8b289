namespace Game.Ui.Events;

/// <summary>Everything that a box gave, side by side, as large as the window allows.</summary>
public sealed class RewardSummary : Component
{
    /// <summary>In units. A tile is laid out at one size and scaled, so that a card keeps its proportions.</summary>
    const float TileWidth = 300, TileHeight = 560, Gap = 36, LargestScale = 2.1f;

    [Child("../Label_Summary")] readonly Label title = null!;

    readonly List<Widget> rows = [];
    SKRect arrangedFor;

    public string CardCoinsTemplate { get; set; } = "SummaryCoins";
    public string CardGemsTemplate { get; set; } = "SummaryGems";

    /// <summary>Keeps a place for each thing. They are filled one by one.</summary>
    public void Begin(string boxName, int things)
    {
        title.Text = boxName;
        title.Active = Object.Active = true;
        while (rows.Count < things) rows.Add(Object.Add<Widget>("SummaryRow"));
    }

    public void ShowCoins(int row, int amount) => Show(row, CardCoinsTemplate, $"+{amount}");
    public void ShowGems(int row, int amount) => Show(row, CardGemsTemplate, $"+{amount}");

    public void ShowCard(int row, CardBase card, int copies)
    {
        var tile = Show(row, CardsManager.Instance.GetCardPrefab(card, disabled: false), $"x{copies}");
        tile.Get<InventoryCardConfigurer>().SetHomeConfig(card);
        tile.Find<Widget>("Button_Item").TakesTouches = false;
        tile.Find("Button_Item/Container_Level").Active = false;
    }

    SceneObject Show(int row, string template, string amount)
    {
        var (host, number) = (rows[row].Find("Container_Card"), rows[row].Find("Container_Num_Open"));
        number.Find<Label>("Label_Num_Open").Text = amount;
        var tile = host.Add(template);
        host.Active = number.Active = true;
        return tile;
    }

    protected override void LateFrame()
    {
        var room = ((Widget)Object).Area;
        if (room == arrangedFor || rows.Count == 0) return;
        arrangedFor = room;
        // Of equally large tiles, the arrangement with the most columns.
        var columns = Enumerable.Range(1, rows.Count).Reverse().MaxBy(ScaleWith);
        var (scale, lines) = (ScaleWith(columns), Lines(columns));
        columns = (rows.Count + lines - 1) / lines;
        foreach (var (place, row) in rows.Index())
        {
            var (line, column) = Math.DivRem(place, columns);
            var inLine = Math.Min(columns, rows.Count - line * columns);
            row.Scale = new(scale);
            row.LocalPosition = scale * new Vector3(
                (column - (inLine - 1) / 2f) * (TileWidth + Gap), (line - (lines - 1) / 2f) * TileHeight, 0);
        }

        int Lines(int perLine) => (rows.Count + perLine - 1) / perLine;
        float ScaleWith(int perLine) =>
            Math.Min(LargestScale, Math.Min(room.Width / (perLine * (TileWidth + Gap)), room.Height / (Lines(perLine) * TileHeight)));
    }
}
