namespace Game.Ui.Economy;

/// <summary>The key under a luxury item or a look: one for coins and one for gems, in four colours, with a price or a word.</summary>
readonly struct LuxuryKey(SceneObject host, bool needsGems)
{
    public enum Base { Green, Blue, Purple, Grey }

    public Button Button { get; } = (Button)host.ShowOnly(needsGems ? "Button_Buy_Gem" : "Button_Buy", "Button_Buy", "Button_Buy_Gem");

    /// <summary>A click that was on its way does not pay a price that it finds changed.</summary>
    public void ShowPrice(Base color, int price, bool isRepair = false)
    {
        if (!Price.Active || Price.Number != price) Button.Renew();
        Show(color, hasPrice: true, isRepair);
        Price.Number = price;
    }

    /// <param name="takesTaps">When false, the key only shows its word and cannot be tapped.</param>
    public void ShowWord(Base color, string key, bool takesTaps = false)
    {
        Show(color, hasPrice: false, isRepair: false);
        if (!takesTaps) Button.TakesTouches = false;
        Button.Find<Label>("Label_Txt").Key = key;
    }

    /// <summary>To buy it, to repair it, or to say that it is his. The bar shows what is left of a worn one.</summary>
    public void Show(ComprableItemLuxury item, Bar repairBar)
    {
        repairBar.Active = LuxuryPanelGUI.NeedsRepair(item);
        repairBar.Value = (float)item.DurRest / item.DurMax;
        if (repairBar.Active) ShowPrice(Base.Blue, item.ReparationCost, isRepair: true);
        else if (item.DurRest == item.DurMax) ShowWord(Base.Blue, "K_Property");
        else ShowPrice(Base.Green, item.Price);
    }

    Label Price => Button.Find<Label>(needsGems ? "Label_Gems" : "Label_Coins");

    void Show(Base color, bool hasPrice, bool isRepair)
    {
        foreach (var look in Enum.GetValues<Base>()) Button.Find($"Base_{look}").Active = look == color;
        Button.TakesTouches = null;
        Button.Find("Icon_Repair").Active = isRepair;
        Button.Find("Label_Txt").Active = !hasPrice;
        Price.Active = Button.Find("Icon_Money").Active = hasPrice;
    }
}
