namespace Game.Services;

/// <summary>
/// Requests that a flow of the game cannot go on without. The player is asked to try again, and all of them are sent once more. Nobody
/// else would send them, so the question comes again when the popups have refused or dropped it.
/// </summary>
sealed class AwaitedSteps(PlayfabManager account)
{
    const float SecondsBetweenQuestions = 0.5f;

    readonly List<Action> steps = [];
    SceneObject? question;
    float next;

    static ZVPopUpMNG PopUps => ZVPopUpMNG.Instance;

    public void Add(Action step)
    {
        steps.Add(step);
        Ask();
    }

    /// <summary>In every frame.</summary>
    public void Keep()
    {
        if (steps.Count > 0 && Clock.Real >= next) Ask();
    }

    void Ask()
    {
        // While the service is away its own popup asks, and the login sends what waits.
        if (!account.LoggedIn || question.Exists()) return;
        next = Clock.Real + SecondsBetweenQuestions;
        question = PopUps.ShowPopUpOk(Texts.Get("K_ConnectionIssue"), Texts.Get("K_Error"), Texts.Get("K_Retry"), _ => Send())?.Object;
    }

    public void Send()
    {
        if (question.Exists()) PopUps.Withdraw(question);
        var now = steps.ToList();
        steps.Clear();
        foreach (var step in now) step();
    }
}
