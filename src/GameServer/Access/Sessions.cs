using System.Security.Cryptography;

namespace GameServer;

/// <summary>Who is logged in. A restart forgets it: the games log in again by themselves, and no old request can be replayed.</summary>
sealed class Sessions(TimeProvider time)
{
    const int CookieLength = 48, MostOfAnAccount = 16;
    /// <summary>A session remembers the key of each request, so it ends after this many.</summary>
    const int MostRequests = 10_000;
    static readonly TimeSpan life = TimeSpan.FromHours(12);

    sealed record Session(long Account, DateTimeOffset End, HashSet<Guid> Seen);

    readonly OrderedDictionary<string, Session> open = [];

    /// <summary>Returns the cookie.</summary>
    public string Open(long account)
    {
        var cookie = RandomNumberGenerator.GetHexString(CookieLength, lowercase: true);
        lock (open)
        {
            while (open.Count > 0 && open.GetAt(0).Value.End < time.GetUtcNow()) open.RemoveAt(0);
            foreach (var old in CookiesOf(account).SkipLast(MostOfAnAccount - 1)) open.Remove(old);
            open[cookie] = new(account, time.GetUtcNow() + life, []);
        }
        return cookie;
    }

    public void CloseAll(long account)
    {
        lock (open) foreach (var cookie in CookiesOf(account)) open.Remove(cookie);
    }

    /// <summary>Answers whose request this is.</summary>
    public long Admit(string cookie, Guid requestKey)
    {
        lock (open)
        {
            if (!open.TryGetValue(cookie, out var session) || session.End < time.GetUtcNow() || session.Seen.Count >= MostRequests)
                throw new Refusal(USER_NOT_LOGGED_IN);
            return session.Seen.Add(requestKey) ? session.Account : throw new Refusal(HEADER_ORDERBY_DUPPED);
        }
    }

    List<string> CookiesOf(long account) => [.. open.Where(pair => pair.Value.Account == account).Select(pair => pair.Key)];
}
