namespace Game.Ui.Economy;

/// <summary>The time to the next cards of the day, in their headline. It ends with the shelf that it stands on.</summary>
public sealed class NewCardsCountdown : Component
{
    [Child("Container_NewCardWillAppear")] readonly Widget newCardsTimerContainer = null!;
    [Child("Container_NewCardWillAppear/Label_NewCardTime")] readonly Label time = null!;
    [Child("Container_NewCardsReady")] readonly Widget newCardsReadyContainer = null!;

    Action? renewed;
    int? shownSeconds;

    /// <param name="cardsHaveCome">Called once: after the time has run out, when the account has sent the new cards.</param>
    public void StartNewCardsTimer(Action cardsHaveCome) => (renewed, shownSeconds) = (cardsHaveCome, null);

    protected override void Frame()
    {
        var seconds = ShopMNG.Instance.SecondsToNewCards;
        if (renewed is not { } tell || seconds == shownSeconds) return;
        if (shownSeconds == 0)
        {
            renewed = null;
            tell();
            return;
        }
        shownSeconds = seconds;
        (newCardsTimerContainer.Active, newCardsReadyContainer.Active) = (seconds > 0, seconds <= 0);
        time.TickInUnits(TimeSpan.FromSeconds(seconds));
    }
}
