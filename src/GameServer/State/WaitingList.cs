namespace GameServer;

/// <summary>The matches whose creators still wait for a rival. Requests that run side by side may use it.</summary>
sealed class WaitingList(TimeProvider time)
{
    /// <summary>A creator asks for his match each second. One who has not for this long has closed his game.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    readonly OrderedDictionary<string, DateTimeOffset> lastHeard = [];

    /// <summary>The match is new, or its creator has just asked for it.</summary>
    public void Keep(string match)
    {
        lock (lastHeard) lastHeard[match] = time.GetUtcNow();
    }

    public void Remove(string match)
    {
        lock (lastHeard) lastHeard.Remove(match);
    }

    public List<string> OldestFirst()
    {
        lock (lastHeard)
        {
            foreach (var gone in lastHeard.Where(pair => time.GetUtcNow() - pair.Value > patience).ToList()) lastHeard.Remove(gone.Key);
            return [.. lastHeard.Keys];
        }
    }
}
