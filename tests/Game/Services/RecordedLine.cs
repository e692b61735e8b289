using System.Text.Json;

namespace Tests.Services;

/// <summary>Keeps what the game asks of its account service, and lets single questions fail.</summary>
sealed class RecordedLine(IAccountService service) : IAccountService
{
    /// <summary>Function and arguments of each call.</summary>
    public List<string> Calls { get; } = [];
    /// <summary>Questions that hold this text fail.</summary>
    public string? Failing { get; set; }

    public void Ask(string operation, string arguments, Action<ServiceAnswer> answered)
    {
        var asked = JsonElement.Parse(arguments);
        Calls.Add(operation == ServiceOperation.Run
            ? $"{asked.GetProperty("Function")} {(asked.TryGetProperty("Arguments", out var given) ? given : "")}" : operation);
        if (Failing is { } text && arguments.Contains(text))
            Loop.Post(() => answered(ServiceAnswer.Failed(ServiceError.WrongArguments, "made to fail")));
        else service.Ask(operation, arguments, answered);
    }
}
