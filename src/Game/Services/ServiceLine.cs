using System.Text.Json;

namespace Game.Services;

/// <summary>The line to the account service. A question that nobody answers ends with an error, so that nothing waits for ever.</summary>
sealed class ServiceLine
{
    const float PatienceSeconds = 20;

    readonly Queue<Question> open = [];

    sealed class Question(float due, Action<JsonElement> succeeded, Action<ServiceAnswer> failed)
    {
        bool isOver;

        public bool IsLate => isOver || Clock.Real > due;

        public void Forget() => isOver = true;

        public void End(ServiceAnswer answer)
        {
            if (isOver) return;
            isOver = true;
            if (!answer.Succeeded) failed(answer);
            else succeeded(JsonElement.Parse(answer.Json));
        }
    }

    public void Ask(string operation, object arguments, Action<JsonElement> succeeded, Action<ServiceAnswer> failed)
    {
        var question = new Question(Clock.Real + PatienceSeconds, succeeded, failed);
        open.Enqueue(question);
        GameServices.Accounts.Ask(operation, JsonSerializer.Serialize(arguments), question.End);
    }

    /// <summary>All have the same patience, so the oldest is the first to lose it.</summary>
    public void GiveUpLate()
    {
        while (open.TryPeek(out var oldest) && oldest.IsLate)
        {
            open.Dequeue();
            oldest.End(ServiceAnswer.Failed(ServiceError.Unavailable, "no answer"));
        }
    }

    /// <summary>Whoever asked is gone: late answers reach nobody.</summary>
    public void HangUp()
    {
        foreach (var question in open) question.Forget();
        open.Clear();
    }
}
