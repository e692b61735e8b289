using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace BackEnd;

/// <summary>Keeps accounts on this device, with the rules of the economy.
/// It works on the game's thread, in the order of the questions: a replay gets the same answers in the same frames.</summary>
public sealed class AccountService : IAccountService, IDisposable
{
    readonly Queue<Question> waiting = [];
    readonly Store store;
    readonly Operations operations;
    float lastDue;
    bool isPosted;

    sealed record Question(string Operation, string Arguments, Action<ServiceAnswer> Answered, float Due);

    /// <param name="folder">Used by the service alone, so that a game which deletes its own data keeps its account.</param>
    public AccountService(string folder)
    {
        store = new(folder);
        operations = new(store);
        DeviceId = DeviceFile.IdIn(folder);
    }

    /// <summary>The named functions with the keys of their arguments; those in brackets may be left out.</summary>
    public static IEnumerable<string> Functions => FunctionTable.Names.Select(name => $"{name} {FunctionTable.Describe(name)}");

    /// <summary>The service's folder, which lies beside the game's saves and not among them.</summary>
    public static string FolderIn(string dataFolder) => Path.Combine(dataFolder, "account");

    public Faults Faults { get; } = new();
    /// <summary>What this device logs in with.</summary>
    public string DeviceId { get; }

    /// <summary>No question waits for its answer.</summary>
    public bool IsIdle => waiting.Count == 0;

    public void Ask(string operation, string arguments, Action<ServiceAnswer> answered)
    {
        // A shorter delay must not let a question overtake those before it.
        lastDue = Math.Max(lastDue, Clock.Real + Faults.Delay);
        waiting.Enqueue(new(operation, arguments, answered, lastDue));
        AnswerLater();
    }

    void AnswerLater()
    {
        if (isPosted) return;
        isPosted = true;
        Loop.Post(AnswerDue);
    }

    void AnswerDue()
    {
        isPosted = false;
        // Questions that the game asks while it hears these answers wait for the next frame.
        for (var left = waiting.Count; left > 0 && waiting.Peek().Due <= Clock.Real; left--)
        {
            var question = waiting.Dequeue();
            var answer = Answer(question.Operation, question.Arguments);
            if (Faults.LosesAnswers) continue;
            try { question.Answered(answer); }
            catch (Exception error) { Log.Error($"answer to {Describe(question.Operation, question.Arguments)}", error); }
        }
        if (waiting.Count > 0) AnswerLater();
    }

    /// <summary>Answers at once. For tools that have no frames.</summary>
    public ServiceAnswer Answer(string operation, string arguments)
    {
        if (Faults.Error != 0 && $"{operation} {arguments}".Contains(Faults.Only, StringComparison.Ordinal))
            return ServiceAnswer.Failed(Faults.Error, "switched on by a tester");
        try { return new(operations.Run(operation, arguments)); }
        catch (Refusal refusal) { return ServiceAnswer.Failed(refusal.Code, refusal.Message); }
        catch (JsonException error) { return ServiceAnswer.Failed(ServiceError.WrongArguments, error.Message); }
        catch (SqliteException error)
        {
            store.Recover(error);
            return ServiceAnswer.Failed(ServiceError.DiskRefuses, error.Message);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return ServiceAnswer.Failed(ServiceError.DiskRefuses, error.Message);
        }
        catch (Exception error)
        {
            Log.Error($"account service, {Describe(operation, arguments)}", error);
            return ServiceAnswer.Failed(ServiceError.Broken, error.Message);
        }
    }

    /// <summary>What a device logs in with never stands in a log.</summary>
    static string Describe(string operation, string arguments) =>
        operation == ServiceOperation.Login ? operation : $"{operation} {arguments}";

    /// <summary>For those who check the game. It changes nothing, and no fault touches it.</summary>
    /// <returns>A copy of the account that is logged in, as it is now.</returns>
    internal Account? Peek() => operations.Peek();

    /// <summary>What the game asked in its last frame is still done.</summary>
    public void Dispose()
    {
        while (waiting.TryDequeue(out var question)) Answer(question.Operation, question.Arguments);
        operations.Copy();
        store.Dispose();
    }
}
