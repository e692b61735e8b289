namespace Tests.Visual;

/// <summary>Three misses lose the drill, and each level can be won at the first try.</summary>
sealed class FreeKickDrillScene : DrillScene
{
    protected override void Steps()
    {
        OpenList();
        Picture("list");
        Begin("TirosLibres", 1);
        for (var miss = 0; miss < 3; miss++) Kick(new(5.5f, 1, 45), $"try {miss + 1}");
        EndsWith("lost", (SCEventTypes.TrainingRestart, 2), (SCEventTypes.TrainingRestart, 1), (SCEventTypes.TrainingFail, 0));

        foreach (var (level, x) in new[] { (1, 2.5f), (2, 2.4f), (3, -3.1f) })
        {
            Begin("TirosLibres", level);
            Kick(new(x, 2, 45), $"level {level}");
            EndsWith("won", (SCEventTypes.TrainingVictory, 3));
        }
    }
}
