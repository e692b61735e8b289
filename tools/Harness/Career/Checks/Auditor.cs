using System.Text.Json;

namespace Game.Testing;

/// <summary>
/// Listens between the game and its account, and complains when something is booked twice: a receipt that has an effect again, a
/// match that is paid again, a box that is still there when it was opened, or more than the game has counted on its side
/// (<see cref="TurnoverAudit"/>). A match must also be paid at all (<see cref="MatchAudit"/>).
/// </summary>
public sealed class Auditor(CareerTry game) : IAccountService
{
    /// <summary>It only moves cards that are his already out of the opened box, so it can be asked for again.</summary>
    const string TakesCardFromBox = "ConsumeCardsFromChest";

    readonly HashSet<string> receiptsAsked = [], receiptsDone = [];
    readonly List<string> complaints = [];
    TurnoverAudit? turnover;
    MatchAudit? matches;
    PlayerMNG? player;

    public ChallengeBooks Challenges { get; } = new();

    /// <summary>The account does what it is asked, but its answers do not reach the game.</summary>
    public bool LosesAnswers { get; set; }

    /// <summary>After every frame, where a complaint reaches whoever runs them.</summary>
    public void Listen()
    {
        if (GameServices.Accounts != this) GameServices.HandOver(this, game.Service.DeviceId);
        FollowPlayer();
        turnover?.LookAtGame();
        matches?.LookAtGame();
        if (complaints.Count > 0) throw new InvalidOperationException(string.Join("; ", complaints));
    }

    void FollowPlayer()
    {
        if (PlayerMNG.InstanceOrNone is not { } present || present == player) return;
        player = present;
        player.OnEnergyDataUpdatedCallback += () => turnover?.NoteEnergy();
    }

    /// <summary>Judges what was booked since the last call, and begins anew. Nothing may be on its way to the account.</summary>
    public void CloseBooks()
    {
        turnover?.LookAtGame();
        complaints.AddRange([.. turnover?.Complaints() ?? [], .. matches?.Complaints() ?? []]);
        (turnover, matches) = (new(), new());
        Listen();
    }

    public void Ask(string operation, string arguments, Action<ServiceAnswer> answered)
    {
        var question = JsonElement.Parse(arguments);
        var function = operation == ServiceOperation.Run ? question.GetProperty("Function").GetString()! : operation;
        var receipt = question.TryGetProperty("Receipt", out var number) ? number.GetString() : null;
        var isReading = function.StartsWith("Get", StringComparison.Ordinal);
        if (receipt is not null && receiptsAsked.Add(receipt))
        {
            turnover?.LookAtGame();
            matches?.LookAtGame();
            matches?.Note(function, question.GetProperty("Arguments"));
        }

        // The service answers in the order of the questions, so this one is answered just before the game's.
        Holdings? before = null;
        if (turnover is not null && operation == ServiceOperation.Run && !isReading)
            game.Service.Ask(ServiceOperation.GetTime, "{}", _ => before = Holdings.OfAccount(game.Service));
        game.Service.Ask(operation, arguments, answer =>
        {
            if (answer.Succeeded && before is not null) NoteEffect(function, question, receipt, before);
            if (LosesAnswers) return;
            if (isReading && turnover is not null) turnover.LetGameRead(() => answered(answer));
            else answered(answer);
        });
    }

    void NoteEffect(string function, JsonElement question, string? receipt, Holdings before)
    {
        var after = Holdings.OfAccount(game.Service)!;
        var changes = after.Since(before).ToList();
        var isFirstTime = receipt is null ? function == TakesCardFromBox : receiptsDone.Add(receipt);
        if (isFirstTime)
        {
            // The account itself takes the price of a box, and the game only reads what is left.
            if (function != "BuyItem" || after.Boxes == before.Boxes) turnover!.NoteBooked(function, changes);
            Challenges.Note(function, question.GetProperty("Arguments"), changes);
        }
        else if (changes.Count > 0)
            complaints.Add($"{function} has changed {changes[0].What} {(receipt is null ? "without a receipt" : "again for one receipt")}");
        if (function.StartsWith("Open", StringComparison.Ordinal) && changes.Count > 0 && after.Boxes >= before.Boxes)
            complaints.Add($"{function} has given {changes[0].What}, and the box is still there");
    }
}
