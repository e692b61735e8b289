using System.Text.Json;

namespace Game.Services;

/// <summary>Something that the player has earned or signed, on its way to the account.</summary>
sealed class Booking(string function, JsonElement arguments, string receipt)
{
    int triesLeft = 2;

    public string Function { get; } = function;
    public JsonElement Arguments => arguments;
    public string Receipt => receipt;
    /// <summary>What the log calls it.</summary>
    public string LogName { get; init; } = function;

    public Action<JsonElement>? OnBooked { get; init; }
    public Action? OnFailed { private get; set; }
    /// <summary>It waits for the next login.</summary>
    public bool IsHeld { get; set; }

    /// <summary>
    /// Whether it may be sent again. Tries are limited, so that a booking which always breaks does not hold up all others.
    /// </summary>
    public bool TakeAnotherTry() => triesLeft-- > 0;

    /// <summary>Calls OnFailed, but only at the first failure.</summary>
    public void TellOfFailure()
    {
        var tell = OnFailed;
        OnFailed = null;
        tell?.Invoke();
    }
}
