namespace Tests.Visual;

public class VisualSceneTests
{
    public static TheoryData<string> Names => [.. VisualScene.All.Select(scene => scene.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_scene_runs_by_itself(string name) =>
        VisualScene.Run(VisualScene.All.Single(scene => scene.Name == name), new NoDisplay());

    [Fact]
    public void A_check_that_does_not_hold_fails_the_scene_and_ends_its_game()
    {
        var failure = Assert.Throws<InvalidOperationException>(() => VisualScene.Run(typeof(Wrong), new NoDisplay()));
        Assert.StartsWith("Wrong: it is not so that time stands still", failure.Message);
        Assert.Empty(Scenes.Loaded);
    }

    sealed class Wrong : VisualScene
    {
        protected override void Steps()
        {
            Open("Global_Persistant");
            Check("time stands still", () => Clock.Scale == 0);
        }
    }
}
