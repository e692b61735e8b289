/*
 * Asks PlayfabManager for one part of the account at a time and copies the answer into the player,
 * or passes it to the manager that keeps it. The Fetch methods work through callbacks, so a value
 * is new only once its callback has run; code that depends on it belongs in onFinished where a
 * method takes one. Signals raised here come after the fields of the same answer are set, so that
 * listeners read the new values together.
 */
using System.Globalization;

namespace Game.Career.Player;

/// <summary>Takes over what the account holds.</summary>
partial class PlayerMNG
{
    protected override void Created() => ZVValues.OnConfigLoadedCallback += OnConfigLoaded;

    public void FetchCurrencyStatus() => PlayfabManager.Instance.GetCurrencyStatus(balances =>
    {
        Debugger.Log("PLAYFAB", "Currency updated successfully.");
        (getCoins, Gems) = (balances.Coins, balances.Gems);
        OnCoinsUpdatedCallback.Raise();
        OnGemsUpdatedCallback.Raise();
    });

    public void FetchEnergyStatus() => PlayfabManager.Instance.GetEnergyStatus(status =>
    {
        Debugger.Log("PLAYFAB", "Energy updated successfully.");
        // An unchanged count raises nothing, which spares listeners a refresh for the same number.
        if (energyPieces == status.CurEnergyPieces) return;
        energyPieces = status.CurEnergyPieces;
        OnEnergyDataUpdatedCallback.Raise();
    });

    public void FetchSkills(Action? onFinished) => PlayfabManager.Instance.GetSkills(skills =>
    {
        SkillsMNG.Instance.LoadData(skills, updateTrainings: true);
        onFinished?.Invoke();
    });

    public void FetchDailyCards(Action? onFinished) => PlayfabManager.Instance.GetDailyCards(cards =>
    {
        ShopMNG.Instance.LoadBuyableCards(cards);
        onFinished?.Invoke();
    });

    public void FetchUserInventory(Action? onFinished, bool notifyGui) => PlayfabManager.Instance.GetUserInventory(inventory =>
    {
        // Items that are not cards are filtered out before the inventory manager sees the list.
        InventoryManager.Instance.SetPlayerInventory(inventory.InventoryResult.FindAll(item => item.IsCard()), notifyGui);
        onFinished?.Invoke();
    });

    public void FetchUserReadOnlyData(Action? onFinished, bool syncRelations) => PlayfabManager.Instance.GetReadOnlyUserData(data =>
    {
        (Level, CurExp, MaxExp) = (Whole(data, "Level"), Whole(data, "CurrentExp"), Whole(data, "MaxExp"));
        // ELO may be absent and then counts as 500. The other keys read here have to be there,
        // because the lookup in Whole throws without them.
        Elo = data.ContainsKey("ELO") ? Whole(data, "ELO") : DEFAULT_ELO;
        energyPieces = Whole(data, "CurEnergyPieces");
        if (syncRelations) RelacionesMNG.Instance.LoadData(data);
        OnExperienceUpdatedCallback.Raise();
        OnEnergyDataUpdatedCallback.Raise();
        onFinished?.Invoke();
    }, () => { });

    /// <summary>
    /// Reads a decimal point whatever the device's language, and rounds to the nearest whole
    /// number, halves to the even one: "12.6" gives 13 and "2.5" gives 2.
    /// </summary>
    static int Whole(Dictionary<string, string> data, string key) => (int)MathF.Round(float.Parse(data[key], CultureInfo.InvariantCulture));
}
