namespace Game.Match.Core;

/// <summary>
/// For testers: makes a label say which play is running. Its parent is its panel, which is hidden until somebody asks for it.
/// </summary>
public sealed class ShowLastLoadedSequence : Component
{
    static bool isWanted;
    static ShowLastLoadedSequence? current;

    public static void Enable() => Want(true);
    public static void Disable() => Want(false);

    [OnRestart]
    static void Reset() => Want(false);

    static void Want(bool wanted)
    {
        isWanted = wanted;
        current.OrNone()?.Refresh();
    }

    protected override void Created()
    {
        current = this;
        SCEvents.Subscribe(SCEventTypes.SequenceLoaded, Refresh);
        Refresh();
    }

    protected override void Destroyed() => SCEvents.Unsubscribe(SCEventTypes.SequenceLoaded, Refresh);

    void Refresh()
    {
        Get<Label>().Text =
            $"Sequence: {SequenceMNG.LastLoadedSequenceName} - Difficulty: {SequenceMNG.InstanceOrNone?.SequenceDifficultyMode}";
        Object.Parent?.Active = isWanted;
    }
}
