namespace Game.Career.Player;

/// <summary>Reads the whole player from the account, each step after the one before. A step that fails is offered again.</summary>
sealed class PlayerLoad
{
    delegate void Read(Action onFinished, Action onFailed);

    readonly Queue<Read> steps;

    public PlayerLoad(PlayerMNG player)
    {
        steps = new([
            player.FetchUserData,
            (finished, failed) =>
            {
                player.FetchDisplayName();
                player.FetchCurrencyStatus(finished, failed);
            },
            player.FetchDailyCards,
            (finished, failed) => player.FetchUserInventory(finished, notifyGui: false, failed),
            player.FetchSkills,
            (finished, failed) => player.FetchUserReadOnlyData(finished, syncRelations: true, failed),
            player.FetchBoxes,
        ]);
        Ask();
    }

    public bool IsDone => steps.Count == 0;

    void Ask() => steps.Peek()(GoOn, () => PlayfabManager.Instance.OfferRetry(Ask));

    void GoOn()
    {
        steps.Dequeue();
        if (!IsDone) Ask();
    }
}
