namespace Tests.Visual;

/// <summary>Three shots from three places: the score is the number of dummies that fell.</summary>
sealed class PowerDrillScene : DrillScene
{
    static readonly Vector3 wide = new(5.5f, 1, 45);

    protected override void Steps()
    {
        OpenList();
        Begin("Potencia", 1);
        Kick(new(-2.4f, 1.2f, 44), "first shot");
        Seconds(1.2f);
        Picture("a dummy falls");
        Kick(wide, "second shot");
        Kick(new(2.4f, 1.2f, 44), "third shot");
        EndsWith("won", (SCEventTypes.TrainingVictory, 2));

        Begin("Potencia", 2);
        Kick(wide, "level 2");
        Kick(wide);
        Kick(new(2.8f, 1.2f, 44));
        EndsWith("one dummy", (SCEventTypes.TrainingVictory, 1));

        Begin("Potencia", 3);
        for (var shot = 0; shot < 3; shot++) Kick(wide with { Y = 3.5f }, "level 3");
        EndsWith("lost", (SCEventTypes.TrainingFail, 0));

        Begin("Potencia", 3);
        for (var shot = 0; shot < 2; shot++) Kick(wide with { Y = 3.5f });
        KickAt<ForceOnCollision>(leadSeconds: 1.5f, "level 3 aimed");
        EndsWith("level 3 won", (SCEventTypes.TrainingVictory, 1));
    }
}
