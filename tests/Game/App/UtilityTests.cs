namespace Tests.App;

public class UtilityTests
{
    sealed class Fight : GameEventsMNG
    {
        public List<int> Seen = null!;
        protected override void Init() => Seen = [];
        protected override void OnInsertEvent(GameEvent e) => Seen.Add(e.Type);
        public override IEnumerator<Wait> GenerateResult() { yield break; }
    }

    [Fact]
    public void A_heavy_event_ends_a_fight_and_its_result_is_told_later()
    {
        using var game = new TestGame(frameSeconds: 0.1f);
        var fight = new Fight { Finished = true };
        Assert.False(fight.EvaluateGameEvents());
        fight.InsertEvent(new(1), 4.99);
        fight.InsertEvent(new(2) { Priority = 1 });
        fight.InsertEvent(new(2), 4);
        Assert.False(fight.EvaluateGameEvents() || fight.Finished);
        // In the order of the slots, not of their weight.
        Assert.Equal(1, fight.GetFirstOfType(2)!.Priority);
        fight.InsertEvent(new(3), 5);
        Assert.True(fight.EvaluateGameEvents());
        Assert.Equal([1, 2, 2, 3], fight.Seen);

        var told = new List<int>();
        fight.OnResultCallback = told.Add;
        Scenes.Active.Add(new SceneObject("A")).Add<Global_Persistant_LS>().Run(fight.CallSubscribers(new(7) { Delay = 0.2f }));
        game.Frames(1);
        Assert.Empty(told);
        game.Frames(1);
        Assert.Equal([7], told);
        Assert.Equal(0, fight.EventsQueue.Count);
    }

    sealed class Origin { public float Speed { get; set; } = 4; public string speed = "no"; public int Only = 1; }
    sealed class Destination { public float Speed = 1; public int Power { get; set; } = 9; public string Name = ""; }
    static class Defaults { public static float Speed = 6; public static int Power => 2; }

    [Fact]
    public void Members_of_the_same_name_are_copied()
    {
        var destination = new Destination();
        ReflectionUtils.AssignByReflection(new Origin(), destination);
        Assert.Equal((4, 9), (destination.Speed, destination.Power));
        ReflectionUtils.AssignByReflection(typeof(Defaults), destination);
        Assert.Equal((6, 2), (destination.Speed, destination.Power));
        ReflectionUtils.AssignByReflection(new Dictionary<string, object> { ["Name"] = "Leo", ["Power"] = 5 }, destination);
        Assert.Equal(("Leo", 2), (destination.Name, destination.Power));
    }

    [Theory]
    [InlineData("Game.App.Debugger", typeof(Debugger))]
    [InlineData("Engine.Clock", typeof(Clock))]
    [InlineData("Nobody", null)]
    [InlineData("No.Body", null)]
    public void Classes_are_found_by_name(string name, Type? type) => Assert.Equal(type, TypeHelper.GetType(name));

    [Fact]
    public void Dictionaries_are_written_for_the_log()
    {
        Assert.Equal("{x=1,y=b}", new Dictionary<string, object> { ["x"] = 1, ["y"] = "b" }.ToDebugString());
        Assert.Equal("{}", new Dictionary<int, int>().ToDebugString());
    }
}
