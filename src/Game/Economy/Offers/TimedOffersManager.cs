namespace Game.Economy;

/// <summary>Tells the widgets of limited offers each second how much time is left, and ends an offer whose time is up.</summary>
public sealed class TimedOffersManager : Component, ISingle
{
    public sealed class TimedOffer(string id, TimeSpan time)
    {
        /// <summary>A date, not a countdown, because the account ends the offer on time even while the game stands still.</summary>
        readonly DateTime end = Clock.Now + time;

        public Signal<TimeSpan> UpdateRemainingTimeCallback = new();
        public Signal EndOfferCallback = new();

        public string ID => id;
        public TimeSpan Time => TimeSpan.FromSeconds(Math.Max(0, Math.Round((end - Clock.Now).TotalSeconds)));
        public bool IsEnd() => Time == TimeSpan.Zero;
    }

    readonly Dictionary<string, TimedOffer> m_TimedOffers = [];
    /// <summary>A copy for each tick, in which offers may come and go. It is kept so that a tick leaves no garbage.</summary>
    readonly List<TimedOffer> ticking = [];

    protected override void Started() => CallEvery(1, Tick, first: 1);

    public TimedOffer? GetTimedOffer(string id) => m_TimedOffers.GetValueOrDefault(id);
    public TimeSpan GetTime(string id) => GetTimedOffer(id)?.Time ?? TimeSpan.Zero;

    /// <summary>An offer that has a timer keeps it.</summary>
    public void AddOffer(string id, TimeSpan time) => m_TimedOffers.TryAdd(id, new(id, time));
    public void RemoveOffer(string id) => m_TimedOffers.Remove(id);

    public void SubscribeOfferUpdate(string id, Action<TimeSpan> updateCallback, Action endCallback)
    {
        if (GetTimedOffer(id) is not { } timer)
        {
            Debugger.LogError("SHOP", "[ERROR]: La oferta a la que intentas subscribirte no existe.");
            return;
        }
        timer.UpdateRemainingTimeCallback += updateCallback;
        timer.EndOfferCallback += endCallback;
    }

    public void UnsubscribeOfferUpdate(string id, Action<TimeSpan> updateCallback, Action endCallback)
    {
        if (GetTimedOffer(id) is not { } timer) return;
        timer.UpdateRemainingTimeCallback -= updateCallback;
        timer.EndOfferCallback -= endCallback;
    }

    public void EndOffer(string id)
    {
        if (m_TimedOffers.Remove(id, out var timer)) timer.EndOfferCallback.Raise();
    }

    void Tick()
    {
        ticking.Clear();
        ticking.AddRange(m_TimedOffers.Values);
        foreach (var timer in ticking)
        {
            timer.UpdateRemainingTimeCallback.Raise(timer.Time);
            if (timer.IsEnd()) EndOffer(timer.ID);
        }
    }
}
