namespace Game.Characters;

/// <summary>Puts a referee on the pitch for each play of a match. Drills have none, and cut scenes bring their own.</summary>
public sealed class RefereeCaller : Component
{
    readonly Subscriptions subscriptions = new();

    public Template Referee { get; set; } = null!;

    protected override void Created()
    {
        subscriptions.Add(SCEventTypes.SequenceLoaded, CallOn);
        subscriptions.Add(SCEventTypes.SequenceEnd, SendOff);
    }

    protected override void Destroyed() => subscriptions.Clear();

    void CallOn()
    {
        SendOff();
        if (!VuruduCore.IsTraining) Referee.Copy(Object);
    }

    void SendOff() => Object.Clear();
}
