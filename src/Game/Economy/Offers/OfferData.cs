using System.Globalization;

namespace Game.Economy;

/// <summary>An offer: what it holds and costs, and when it can be had. All dates are the account service's.</summary>
public sealed class OfferData(string id, string titleKey, List<ItemOfferData> items)
{
    DateTime m_EndDate;
    bool m_IsWeekendOffer;

    public string ID => id;
    public string TitleLocalizationKey => titleKey;
    /// <summary>The currencies first.</summary>
    public List<ItemOfferData> Items => items;
    /// <summary>In gems.</summary>
    public int Price { get; init; }
    public bool BuyOnlyOnce { get; init; }
    public bool HasLimitedTime { get; private set; }

    public void TryLoadLimitedTime(StoreItemModel entry, DateTime currentDate)
    {
        if (!TryLoadAsWeekendOffer(entry, currentDate)) TryLoadAsEndDate(entry);
    }

    public bool TryLoadAsWeekendOffer(StoreItemModel entry, DateTime currentDate)
    {
        if (bool.TryParse(entry.IsWeekendPurchasable, out var isWeekend) && isWeekend) SetAsWeekendOffer(currentDate);
        return isWeekend;
    }

    public bool TryLoadAsEndDate(StoreItemModel entry)
    {
        var hasEnd = DateTime.TryParse(entry.EndDatePurchasable, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal,
            out var end);
        if (hasEnd) SetEndDateOffer(end);
        return hasEnd;
    }

    public void SetAsWeekendOffer(DateTime currentDate)
    {
        m_IsWeekendOffer = true;
        SetEndDateOffer(CalculateWeekendEndTime(currentDate));
    }

    public void SetEndDateOffer(DateTime endDate) => (HasLimitedTime, m_EndDate) = (true, endDate);

    /// <summary>From Friday on: the start of Monday.</summary>
    public static DateTime CalculateWeekendEndTime(DateTime currentDate) =>
        currentDate.Date.AddDays(CalculateRemaingDaysToEndWeek(currentDate.DayOfWeek));

    public static int CalculateRemaingDaysToEndWeek(DayOfWeek day) =>
        day switch { DayOfWeek.Friday => 3, DayOfWeek.Saturday => 2, DayOfWeek.Sunday => 1, _ => 0 };

    public TimeSpan GetRemainingTime(DateTime currentDate) => m_EndDate - currentDate;
    public bool CheckIfInDate(DateTime currentDate) => currentDate < m_EndDate;
    public static bool CheckIfInWeekend(DateTime currentDate) => CalculateRemaingDaysToEndWeek(currentDate.DayOfWeek) > 0;

    public bool CheckTimeLimit(DateTime currentDate) =>
        !HasLimitedTime || (m_IsWeekendOffer ? CheckIfInWeekend(currentDate) : CheckIfInDate(currentDate));

    public bool CheckBoughtLimit(bool alreadyBought) => !BuyOnlyOnce || !alreadyBought;
    public bool IsActive(DateTime currentDate, bool alreadyBought) => CheckTimeLimit(currentDate) && CheckBoughtLimit(alreadyBought);

    public void EndOffer() => TimedOffersManager.Instance.EndOffer(ID);
}
