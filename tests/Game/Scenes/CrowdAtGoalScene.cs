namespace Tests.Visual;

/// <summary>The stadium takes part in a goal: the crowd rises and leaps, the net bulges, confetti flies.</summary>
sealed class CrowdAtGoalScene : VisualScene
{
    protected override void Steps()
    {
        Play("spot-kick", change: request => request.skipCelebration = false);
        var crowd = Crowd.Instance;
        var net = Scenes.Root.All<GoalNet>().Single();
        Seconds(1);
        Check("the crowd is on its feet", () => crowd.Now == Crowd.Mood.Hopeful);
        Picture("before the shot");
        Swipe(to: TopCorner);
        Seconds(0.2f);
        Picture("the trail");
        Until("the net bulges", () => net.Bulge > 0.25f);
        Picture("the net");
        PictureFromTheSide("the net from the side");
        Check("the crowd celebrates", () => crowd.Now == Crowd.Mood.Jubilant);
        Seconds(1.2f);
        Check("confetti flies", () => crowd.Confetti.All(cannon => cannon.Count > 0));
        Picture("the crowd leaps");
        Seconds(1.5f);
        Picture("confetti sinks");
    }

    void PictureFromTheSide(string name)
    {
        var side = Scenes.Active.Add(new SceneObject("Side") { LocalPosition = new(8, 2, 46.5f) });
        side.LookAt(new(2, 1.5f, 46));
        side.Add(new Camera { Order = 1, FieldOfView = 50 });
        Picture(name);
        side.Active = false;
    }
}
