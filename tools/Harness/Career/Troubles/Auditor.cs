using System.Text.Json;

namespace Game.Testing;

/// <summary>
/// Listens between the game and its account. The service does each receipt once, so what is booked twice comes under two receipts.
/// </summary>
sealed class Auditor(CareerTry game) : IAccountService
{
    static readonly string[] onceInAMatch = ["FinishMatch", "CollectMatchCoins"], beginAMatch = ["StartMatch", "SimulateMatch"];

    readonly HashSet<string> receipts = [], bookedInThisMatch = [];
    string? complaint;

    /// <summary>Between two frames, where a complaint reaches whoever runs them.</summary>
    public void Listen()
    {
        if (GameServices.Accounts != this) GameServices.HandOver(this, game.Service.DeviceId);
        if (complaint is not null) throw new InvalidOperationException(complaint);
    }

    public void Ask(string operation, string arguments, Action<ServiceAnswer> answered)
    {
        if (operation == ServiceOperation.Run) Note(JsonElement.Parse(arguments));
        game.Service.Ask(operation, arguments, answered);
    }

    void Note(JsonElement question)
    {
        if (!question.TryGetProperty("Receipt", out var receipt) || !receipts.Add(receipt.GetString()!)) return;
        var function = question.GetProperty("Function").GetString()!;
        if (beginAMatch.Contains(function)) bookedInThisMatch.Clear();
        else if (onceInAMatch.Contains(function) && !bookedInThisMatch.Add(function))
            complaint = $"{function} was booked twice for one match";
    }
}
