/*
 * Draws an offer's tile and sells the offer for gems. AdditionalInitOptions wires the button and
 * the icon, UpdateUI paints the rest from OfferData and m_OfferHasEnded, and EndOffer sets that
 * flag and repaints. A tap goes to OnBuyButton, which checks the end and the player's gems before
 * it hands the purchase to OffersManager, with Celebrate as a callback.
 */
namespace Game.Ui.Economy;

/// <summary>The tile of an offer. When the offer is over it stays, grey and without its button.</summary>
public sealed class OfferGUIZV : OfferGUI
{
    const int FlyingCoins = 30;

    [Child("OfferID")] readonly Label OfferID = null!;
    [Child("OfferIcon")] readonly Picture OfferIcon = null!;
    [Child("Container_Time")] readonly Widget countdown = null!;
    [Child("Container_Time/TimeLeftValue")] readonly Label TimeLeftValue = null!;
    [Child("Label_Once")] readonly Label onlyOnce = null!;
    [Child("Label_Ended")] readonly Label ended = null!;
    [Child("Button_Buy")] readonly Button buy = null!;
    [Child("Button_Buy/Label_Price")] readonly Label price = null!;

    /// <summary>
    /// EndOffer sets this and nothing clears it, so an ended tile stays ended even if Init runs on
    /// it again.
    /// </summary>
    bool m_OfferHasEnded;

    public override void AdditionalInitOptions()
    {
        buy.Tapped.Set(OnBuyButton);
        if (OffersManager.Instance.OffersLocalData.GetOfferCustomData(OfferData.ID) is { } look) OfferIcon.Source = look.Icon;
    }

    public override void UpdateUI()
    {
        if (OfferData.TitleLocalizationKey == "") OfferID.Text = OfferData.ID;
        else OfferID.Key = OfferData.TitleLocalizationKey;
        price.Number = OfferData.Price;
        countdown.Active = OfferData.HasLimitedTime && !m_OfferHasEnded;
        onlyOnce.Active = OfferData.BuyOnlyOnce && !m_OfferHasEnded;
        (buy.Active, ended.Active) = (!m_OfferHasEnded, m_OfferHasEnded);
        ((Widget)Object).Saturation = m_OfferHasEnded ? 0 : 1;
    }

    public override void UpdateRemainingTime(TimeSpan remainingTime) => TimeLeftValue.TickAsClock(remainingTime);

    public override void EndOffer()
    {
        Debugger.Log("SHOP", $"Terminando oferta {OfferData.ID}");
        m_OfferHasEnded = true;
        UpdateUI();
    }

    /// <summary>The tile shows all that there is to know, and has no key for this.</summary>
    public override void OnInfoButton() => Debugger.Log("SHOP", "Mostrando panel modal información oferta");

    public override void OnBuyButton()
    {
        Debugger.Log("SHOP", $"Intentando comprar {OfferData.ID}");
        if (m_OfferHasEnded) return;
        // Gems equal to the price are enough: with 50 gems a price of 50 goes on, and a price of
        // 51 ends in the message.
        if (PlayerMNG.Instance.getGems < OfferData.Price)
        {
            GemTopUp.TellOfMissingGems();
            return;
        }
        Debugger.Log("SHOP", $"comprar {OfferData.ID}");
        LockScreenHelper.LockScreen(ShopResourceData.LockSeconds);
        // Taken before the purchase, because the tile may be gone when the callback runs.
        var place = Object.Position;
        OffersManager.Instance.BuyOffer(OfferData, place, () => Celebrate(place), null);
    }

    void Celebrate(Vector3 place)
    {
        SoundMNG.Instance.SoundComprar();
        // The sound plays in either case, but coins fly only if the tile still exists and soft
        // coins are among the items that it shows.
        if (!IsDestroyed && ItemOfferGUICollection.ContainsKey(OffersManager.SOFT_COIN_IDENTIFIER))
            FX.Coins(place, FX.CornerCoinPosition(), FlyingCoins);
    }
}
