namespace Game.Services;

/// <summary>Reads the account again when the game has done something on its side that the account may not have.</summary>
sealed class AccountRefresh(PlayfabManager account)
{
    const float SecondsBetweenReadings = 2;

    bool isDue;
    float next;

    /// <summary>It comes with the next frame in which the service can be reached.</summary>
    public void Demand() => isDue = true;

    public void ReadWhenDue()
    {
        if (!isDue || !account.LoggedIn || Clock.Real < next) return;
        isDue = false;
        var player = PlayerMNG.Instance;
        player.FetchCurrencyStatus(null, DemandSoon);
        player.FetchEnergyStatus();
        player.FetchSkills(null, DemandSoon);
        player.FetchUserInventory(null, notifyGui: true, DemandSoon);
        if (BoxSlotsMNG.InstanceOrNone is { } slots) account.GetBoxSlots(slots.LoadData, DemandSoon);
    }

    /// <summary>With a pause, because whatever made a change fail often makes an immediate reading fail too.</summary>
    public void DemandSoon() => (isDue, next) = (true, Clock.Real + SecondsBetweenReadings);
}
