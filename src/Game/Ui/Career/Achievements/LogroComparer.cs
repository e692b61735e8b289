namespace Game.Ui.Career;

/// <summary>The order of the achievements' list: what can be collected, what is under way, what is done; then by type.</summary>
public sealed class LogroComparer : IComparer<Achievement>
{
    public int Compare(Achievement? x, Achievement? y) => (Urgency(y!), x!.Type).CompareTo((Urgency(x), y!.Type));

    static int Urgency(Achievement one) => (one.Finished ? -10 : 1) + (one.Collected ? -5 : 1) + (one.Completed ? 1 : 0);
}
