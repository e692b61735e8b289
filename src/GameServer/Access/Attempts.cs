namespace GameServer;

/// <summary>Counts what each one has tried in the current minute.</summary>
sealed class Attempts(TimeProvider time, int mostAMinute)
{
    readonly Dictionary<string, int> counts = [];
    DateTimeOffset end;

    public void Count(string who)
    {
        lock (counts)
        {
            if (time.GetUtcNow() >= end)
            {
                counts.Clear();
                end = time.GetUtcNow().AddMinutes(1);
            }
            if (counts.GetValueOrDefault(who) >= mostAMinute) throw new Refusal(TOO_MANY_ATTEMPTS);
            counts[who] = counts.GetValueOrDefault(who) + 1;
        }
    }

    /// <summary>Takes back an attempt that proved honest. Each is counted beforehand, or many at the same time would all pass.</summary>
    public void Forgive(string who)
    {
        lock (counts) if (counts.GetValueOrDefault(who) > 0) counts[who]--;
    }
}
