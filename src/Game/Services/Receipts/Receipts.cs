namespace Game.Services;

/// <summary>Gives calls the receipts by which the service knows one that it has done already.</summary>
sealed class Receipts
{
    /// <summary>This long after the connection is back, the same call is a new wish of the player, not another try.</summary>
    const float SecondsToTryAgain = 600;

    static int given;

    readonly Dictionary<string, (string Receipt, float Until)> unanswered = [];

    public static string New() => $"{Clock.Service.Ticks}-{++given}";

    /// <summary>Another try of a call that got no answer has the receipt of the first, so that it is paid once.</summary>
    public string For(string call, out bool isAnotherTry)
    {
        isAnotherTry = unanswered.Remove(call, out var first) && Clock.Real <= first.Until;
        return isAnotherTry ? first.Receipt : New();
    }

    public void NoteUnanswered(string call, string receipt) => unanswered[call] = (receipt, float.PositiveInfinity);

    public void NoteLogin()
    {
        foreach (var (call, (receipt, until)) in unanswered.ToList())
            unanswered[call] = (receipt, Math.Min(until, Clock.Real + SecondsToTryAgain));
    }
}
