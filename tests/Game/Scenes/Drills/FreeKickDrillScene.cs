namespace Tests.Visual;

/// <summary>Three misses lose the drill, and a save is a miss, and each level can be won.</summary>
sealed class FreeKickDrillScene : DrillScene
{
    protected override void Steps()
    {
        OpenList();
        Picture("list");
        Begin("TirosLibres", 1);
        for (var miss = 0; miss < 3; miss++) Kick(new(5.5f, 1, 45), $"try {miss + 1}");
        EndsWith("lost", (SCEventTypes.TrainingRestart, 2), (SCEventTypes.TrainingRestart, 1), (SCEventTypes.TrainingFail, 0));

        Begin("TirosLibres", 3);
        Kick(new(0.5f, 2.3f, 45));
        Kick(new(-3.1f, 2, 45));
        EndsWith("won after a save", (SCEventTypes.TrainingRestart, 2), (SCEventTypes.TrainingVictory, 2));

        foreach (var (level, x) in new[] { (1, 2.5f), (2, 2.4f) })
        {
            Begin("TirosLibres", level);
            Kick(new(x, 2, 45), $"level {level}");
            EndsWith("won", (SCEventTypes.TrainingVictory, 3));
        }

        Begin("TirosLibres", 1);
        Check("an offside is reported as a ball out", () => ReportOf(SCEventTypes.Offside) is { outOfField: true, offside: false });
        Check("a catch is reported", () => ReportOf(SCEventTypes.GoalkeeperCatch).goalkeeperCatch);
    }

    /// <summary>No drill has defenders, and its goalkeeper parries a free kick: these two outcomes are raised by hand.</summary>
    SCSequenceResult ReportOf(SCEventTypes outcome)
    {
        List<SCSequenceResult> reports = [];
        TrainingPlay.Instance.AddTrainingResultCallback(reports.Add);
        SCEvents.Notify(outcome);
        Seconds(2.3f);
        Check("it can be watched first", () => reports.Count == 0);
        Seconds(0.4f);
        var report = reports.Single();
        Seconds(3);
        return report;
    }
}
