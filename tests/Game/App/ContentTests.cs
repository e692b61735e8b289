namespace Tests.App;

public class ContentTests
{
    [Fact]
    public void The_persistent_scene_loads_without_an_error()
    {
        using var game = new TestGame();
        game.Load("Global_Persistant");
        game.Seconds(1);
    }
}
