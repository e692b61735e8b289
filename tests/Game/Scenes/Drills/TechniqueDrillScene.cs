namespace Tests.Visual;

/// <summary>A goal counts only through the bullseye.</summary>
sealed class TechniqueDrillScene : DrillScene
{
    protected override void Steps()
    {
        OpenList();
        Begin("Tecnica", 1);
        Kick(new(2, 0, 31), "the pass");
        Kick(new(-2.8f, 1, 45), "the shot");
        Kick(new(2, 0, 31));
        Kick(new(0, 1.2f, 45));
        EndsWith("won", (SCEventTypes.TrainingRestart, 2), (SCEventTypes.TrainingVictory, 2));

        Begin("Tecnica", 2);
        Kick(new(-2, 0, 31), "level 2");
        Kick(new(2.2f, 1.2f, 45), "level 2 shot");
        EndsWith("won", (SCEventTypes.TrainingVictory, 3));

        Resize(1280, 720);
        Picture("list wide");
        Begin("Tecnica", 3);
        Kick(new(2, 0, 31), "level 3 wide");
        KickAt<DianasPrefab>(leadSeconds: 1, "level 3 shot");
        EndsWith("won wide", (SCEventTypes.TrainingVictory, 3));
    }
}
