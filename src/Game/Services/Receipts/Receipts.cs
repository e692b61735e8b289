namespace Game.Services;

/// <summary>Gives calls the receipts by which the service knows one that it has done already.</summary>
sealed class Receipts
{
    /// <summary>This long after the connection is back, the same call is a new wish of the player, not another try.</summary>
    const float SecondsToTryAgain = 600;

    static int given;

    /// <summary>The oldest first. The same thing may have been bought twice.</summary>
    readonly List<(string Call, string Receipt, float Until)> unanswered = [];

    public static string New() => $"{Clock.Service.Ticks}-{++given}";

    /// <summary>Another try of a call that got no answer has the receipt of the first, so that it is paid once.</summary>
    public string For(string call, out bool isAnotherTry)
    {
        unanswered.RemoveAll(late => late.Until < Clock.Real);
        var first = unanswered.FindIndex(earlier => earlier.Call == call);
        isAnotherTry = first >= 0;
        if (!isAnotherTry) return New();
        var receipt = unanswered[first].Receipt;
        unanswered.RemoveAt(first);
        return receipt;
    }

    public void NoteUnanswered(string call, string receipt) => unanswered.Add((call, receipt, float.PositiveInfinity));

    public void NoteLogin()
    {
        for (var i = 0; i < unanswered.Count; i++)
            unanswered[i] = unanswered[i] with { Until = Math.Min(unanswered[i].Until, Clock.Real + SecondsToTryAgain) };
    }
}
