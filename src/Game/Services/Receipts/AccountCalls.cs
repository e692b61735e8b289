using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Game.Services;

/// <summary>
/// The four ways to call a named function. Call: reads, or may be dropped. Book: the player has earned, signed or staked it.
/// Pay: it costs him something or uses something up. Confirm: the same, and the game has done it on its side already.
/// </summary>
sealed class AccountCalls(PlayfabManager account)
{
    readonly Receipts receipts = new();

    public Ledger Ledger => field ??= new(Send);

    /// <summary>After each login. What an outage has held up is sent.</summary>
    public void GoOn(string accountId)
    {
        receipts.NoteLogin();
        Ledger.SendHeld(accountId);
    }

    public void Call<T>(string function, object? arguments, Action<T> onResult, Action? onFailed, [CallerMemberName] string logName = "")
        where T : class =>
        Run(function, arguments, result => onResult(result.Read<T>()!), onFailed, logName);

    public void Call(string function, object? arguments = null, Action? onSuccess = null, Action? onFailed = null,
        [CallerMemberName] string logName = "") =>
        Run(function, arguments, result => onSuccess?.Invoke(), onFailed, logName);

    void Run(string function, object? arguments, Action<JsonElement> onResult, Action? onFailed, string logName) =>
        Run(new { Function = function, Arguments = arguments }, onResult, error => onFailed?.Invoke(), logName);

    /// <summary>When it fails, the player is told, and the account's state is taken back.</summary>
    public void Confirm(string function, object? arguments, Action? onSuccess, Action? onFailed = null,
        [CallerMemberName] string logName = "") =>
        Pay(function, arguments, result => onSuccess?.Invoke(), () => account.TakeBack(onFailed), logName);

    public void Confirm<T>(string function, object? arguments, Action<T> onResult, Action? onFailed, [CallerMemberName] string logName = "")
        where T : class =>
        Pay(function, arguments, result => onResult(result.Read<T>()!), () => account.TakeBack(onFailed), logName);

    /// <summary>May be tried again after a failure: if only the answer was lost, that answer comes, and nothing is paid twice.</summary>
    public void Pay(string function, object? arguments, Action<JsonElement> onResult, Action? onFailed, string logName)
    {
        var call = $"{function} {System.Text.Json.JsonSerializer.Serialize(arguments)}";
        var receipt = receipts.For(call, out var isAnotherTry);
        Run(new { Function = function, Arguments = arguments, Receipt = receipt }, result =>
        {
            // On a second try the game may have taken the price twice on its side.
            if (isAnotherTry) account.Refresh.Demand();
            onResult(result);
        }, error =>
        {
            if (ServiceError.CanPass(error.Error)) receipts.NoteUnanswered(call, receipt);
            onFailed?.Invoke();
        }, logName);
    }

    /// <summary>It arrives once and in its turn, also after an outage or the game's next start. Never send it again.</summary>
    /// <param name="onFailed">It was refused, or has to wait. In that case "onBooked" still follows.</param>
    public void Book(string function, object? arguments = null, Action? onBooked = null, Action? onFailed = null,
        [CallerMemberName] string logName = "") =>
        Ledger.Send(Enter(function, arguments, result => onBooked?.Invoke(), onFailed, logName));

    public void Book<T>(string function, object? arguments, Action<T> onBooked, Action? onFailed = null,
        [CallerMemberName] string logName = "") where T : class =>
        Ledger.Send(Enter(function, arguments, result => onBooked(result.Read<T>()!), onFailed, logName));

    /// <summary>
    /// Books it once those before it in the queue are over. It is in the ledger meanwhile, so that it is not lost when the game ends.
    /// </summary>
    public void BookInTurn(RequestQueue queue, string function, object arguments, string line, [CallerMemberName] string logName = "")
    {
        var isOver = false;
        var booking = Enter(function, arguments, result => LetNextGo(), LetNextGo, logName);
        queue.Send(() =>
        {
            account.Write(line);
            Ledger.Send(booking);
        });

        void LetNextGo()
        {
            if (isOver) return;
            isOver = true;
            queue.IsOver();
        }
    }

    Booking Enter(string function, object? arguments, Action<JsonElement> onBooked, Action? onFailed, string logName)
    {
        var booking = new Booking(function, System.Text.Json.JsonSerializer.SerializeToElement(arguments), Receipts.New())
        {
            OnBooked = onBooked,
            OnFailed = onFailed,
            LogName = logName,
        };
        Ledger.Add(booking);
        return booking;
    }

    void Send(Booking booking) => Run(new { booking.Function, booking.Arguments, booking.Receipt }, result =>
    {
        Ledger.Close(booking);
        booking.OnBooked?.Invoke(result);
    }, error =>
    {
        if (ServiceError.CanPass(error.Error)) Ledger.Hold(booking);
        else if (error.Error == ServiceError.Broken && booking.TakeAnotherTry())
        {
            account.ErrorProcess(ServiceError.Unavailable, null);
            Ledger.Hold(booking);
        }
        else
        {
            Ledger.Close(booking);
            account.TakeBack(booking.TellOfFailure);
        }
    }, booking.LogName);

    void Run(object question, Action<JsonElement> onResult, Action<ServiceAnswer> onFailed, string logName) =>
        account.Ask(ServiceOperation.Run, question, answer =>
        {
            account.Write($"{logName} SUCCESSFUL");
            onResult(answer.GetProperty("Result"));
        }, error => account.Fail(error, logName, () => onFailed(error)));
}
