namespace Game.Services;

/// <summary>
/// Requests that a flow of the game cannot go on without. The player is asked to try again, and all of them are sent once more.
/// </summary>
sealed class RetryOffer(PlayfabManager account)
{
    readonly List<Action> awaited = [];

    public void Add(Action step)
    {
        awaited.Add(step);
        // While the service is away its own popup asks, and the login sends what waits.
        if (!account.LoggedIn || awaited.Count > 1) return;
        ZVPopUpMNG.Instance.ShowPopUpOk(Texts.Get("K_ConnectionIssue"), Texts.Get("K_Error"), Texts.Get("K_Retry"), button =>
        {
            ZVPopUpMNG.Instance.DismissPopUp();
            Send();
        });
    }

    public void Send()
    {
        var now = awaited.ToList();
        awaited.Clear();
        foreach (var step in now) step();
    }
}
