namespace Engine;

/// <summary>
/// Keeps the accounts: money, cards, boxes, skills and all else that the player must not lose. It may stand inside the game or far away.
/// </summary>
public interface IAccountService
{
    /// <summary>Asks for one of the operations of <see cref="ServiceOperation"/>, with a JSON object.
    /// The answer comes later, on the game's thread. Answers come in the order of the questions.</summary>
    void Ask(string operation, string arguments, Action<ServiceAnswer> answered);
}

/// <summary>What the account service answered: a JSON text, or a numbered error with a message for the log.</summary>
public sealed record ServiceAnswer(string Json, int Error = 0, string Message = "")
{
    public bool Succeeded => Error == 0;

    public static ServiceAnswer Failed(int error, string message) => new("null", error, message);
}
