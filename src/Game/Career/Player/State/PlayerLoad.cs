namespace Game.Career.Player;

/// <summary>Reads the whole player from the account, each step after the one before. A step that fails is offered again.</summary>
sealed class PlayerLoad
{
    delegate void Read(Action onFinished, Action onFailed);

    readonly Queue<Read> steps;

    public PlayerLoad(PlayerReader reader)
    {
        steps = new([
            reader.UserData,
            (finished, failed) =>
            {
                reader.DisplayName();
                reader.Currencies(finished, failed);
            },
            PlayerReader.DailyCards,
            (finished, failed) => reader.Inventory(finished, notifyGui: false, failed),
            PlayerReader.Skills,
            (finished, failed) => reader.ReadOnlyData(finished, syncRelations: true, failed),
            PlayerReader.Boxes,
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
