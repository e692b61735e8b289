/*
 * Sets up an offer's tile from its data and leaves the look to a subclass. Init runs the steps in
 * order: it binds the children, makes the item tiles, lets the subclass add its own setup, starts
 * the countdown of a timed offer and calls UpdateUI last. After that, TimedOffersManager is handed
 * UpdateRemainingTime and EndOffer as its callbacks.
 */
namespace Game.Ui.Economy;

/// <summary>An offer in the shop, with some of what it holds and its countdown.</summary>
public abstract class OfferGUI : Component
{
    [Child("ItemContent")] protected readonly Widget ItemContent = null!;
    [Child("Label_More")] protected readonly Widget AdditionalMoreItemsInfoLabel = null!;

    public OfferData OfferData { get; private set; } = null!;
    /// <summary>
    /// Init reads this while it makes the tiles, so another limit has to be set before Init.
    /// </summary>
    public int MaxRepresentedItems { get; set; } = 3;
    public string ItemOfferGUIPrefab { get; set; } = nameof(ItemOfferGUIZV);
    public Dictionary<string, ItemOfferGUI> ItemOfferGUICollection { get; } = [];

    public abstract void UpdateUI();
    public abstract void OnInfoButton();
    public abstract void OnBuyButton();
    public abstract void UpdateRemainingTime(TimeSpan remainingTime);
    public abstract void EndOffer();
    public virtual void AdditionalInitOptions() { }

    public void Init(OfferData offerData)
    {
        // The shop's shelf may be hidden, and then nothing has found the parts yet.
        Object.Bind(this);
        OfferData = offerData;
        FillItems();
        ActivateMoreItemsLabelIfNeeded();
        AdditionalInitOptions();
        if (offerData.HasLimitedTime) CreateTimedOffer();
        UpdateUI();
    }

    public void FillItems()
    {
        ItemContent.Clear();
        ItemOfferGUICollection.Clear();
        // The limit counts items before duplicates are dropped: with a limit of 3, the IDs A, A,
        // B, C give two tiles, A and B, and an error in the log.
        foreach (var item in OfferData.Items.Take(MaxRepresentedItems))
            if (ItemOfferGUICollection.ContainsKey(item.ID))
                Debugger.LogError("SHOP", $"ERROR: Item duplicado en la oferta: {OfferData.ID}");
            else (ItemOfferGUICollection[item.ID] = ItemContent.Add<ItemOfferGUI>(ItemOfferGUIPrefab)).Init(item);
    }

    public void ActivateMoreItemsLabelIfNeeded() => AdditionalMoreItemsInfoLabel.Active = OfferData.Items.Count > MaxRepresentedItems;

    void CreateTimedOffer()
    {
        var timers = TimedOffersManager.Instance;
        timers.AddOffer(OfferData.ID, OfferData.GetRemainingTime(Clock.Service));
        timers.SubscribeOfferUpdate(OfferData.ID, UpdateRemainingTime, EndOffer);
        // Writes the time at once, so the label need not wait for the first update.
        UpdateRemainingTime(timers.GetTime(OfferData.ID));
    }
}
