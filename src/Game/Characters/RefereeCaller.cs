namespace Game.Characters;

/// <summary>Puts a referee on the pitch for each play of a match. Drills have none, and cut scenes bring their own.</summary>
public sealed class RefereeCaller : Component
{
    public Template Referee { get; set; } = null!;

    protected override void Created()
    {
        SCEvents.Subscribe(SCEventTypes.SequenceLoaded, CallOn);
        SCEvents.Subscribe(SCEventTypes.SequenceEnd, SendOff);
    }

    protected override void Destroyed()
    {
        SCEvents.Unsubscribe(SCEventTypes.SequenceLoaded, CallOn);
        SCEvents.Unsubscribe(SCEventTypes.SequenceEnd, SendOff);
    }

    void CallOn()
    {
        SendOff();
        if (!VuruduCore.IsTraining) Referee.Copy(Object);
    }

    void SendOff() => Object.Clear();
}
