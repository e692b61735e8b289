namespace Game.Ui.Economy;

/// <summary>What the shop's tiles do alike.</summary>
static class TileParts
{
    /// <summary>Of the looks that a tile has, one is shown. Answers that one.</summary>
    public static SceneObject ShowOnly(this SceneObject tile, string shown, params ReadOnlySpan<string> looks)
    {
        foreach (var look in looks) tile.FindOrNone(look)?.Active = look == shown;
        return tile.Find(shown);
    }

    /// <summary>On a key of the template Price, with the picture of the money that it takes.</summary>
    public static void ShowPrice(this SceneObject key, int price, bool needsGems)
    {
        key.Find<Label>("Price").Number = price;
        key.FindOrNone<Picture>("Icon_Money")?.Source = needsGems ? "Icon_Gem" : "Icon_Coin";
    }

    /// <summary>Writes the time that is left every second, until there is none.</summary>
    public static IEnumerator<Wait> CountDown(this Label label, Func<TimeSpan> left, Action ended)
    {
        while (left() is var time && time > TimeSpan.Zero)
        {
            label.TickAsClock(time);
            yield return Wait.RealSeconds(1);
        }
        ended();
    }
}
