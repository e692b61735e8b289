namespace Game.Ui.Shell;

/// <summary>One skill as a bar. It still lacks the second bar, the fractions and the fixed time.</summary>
[StandIn]
public abstract class TrainingProgressBarUpdater(string key, UpdaterCategory category) : ProgressBarUpdater(key, category)
{
    public bool fixedDuration { get; set; }
}
