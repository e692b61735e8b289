namespace Game.Match.Core;

/// <summary>The events that one object listens to, kept so that it can leave all of them at once.</summary>
public sealed class Subscriptions
{
    readonly List<(SCEventTypes Event, SCDelegate Handler)> all = [];

    public void Add(SCEventTypes eventType, SCDelegate handler, bool once = false)
    {
        SCEvents.Subscribe(eventType, handler, once);
        all.Add((eventType, handler));
    }

    public void Clear()
    {
        foreach (var (eventType, handler) in all) SCEvents.Unsubscribe(eventType, handler);
        all.Clear();
    }
}
