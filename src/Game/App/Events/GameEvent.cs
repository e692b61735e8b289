namespace Game.App;

/// <summary>Something that happened, with a weight that decides whether it ends what is going on.</summary>
public class GameEvent : PriorityQueueNode
{
    public int Type;
    public SceneObject? Who;
    public SceneObject[] Others = [];
    /// <summary>Game time.</summary>
    public float TimeStamp = Clock.Game;
    /// <summary>Seconds before the result is announced.</summary>
    public float Delay;

    public GameEvent() { }
    public GameEvent(int type) => Type = type;
}
