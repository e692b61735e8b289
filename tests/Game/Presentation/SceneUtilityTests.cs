namespace Tests.Presentation;

public class SceneUtilityTests
{
    [Fact]
    public void Objects_are_switched_each_time_and_late_ones_only_when_nobody_hides_it_before()
    {
        using var game = new TestGame(frameSeconds: 0.1f);
        SceneObject now = Scenes.Active.Add(new SceneObject("Now") { Active = false }), late = Scenes.Active.Add(new SceneObject("Late"));
        var thing = Scenes.Active.Add(new SceneObject("Thing"));
        thing.Add(new DelayedDisableGameObject { delay = 0.3f, preDelayActivationList = [now], postDelayDeactivationList = [late] });
        Assert.True(now.Active);
        game.Frames(2);
        thing.Active = now.Active = false;
        game.Frames(5);
        Assert.True(late.Active);
        thing.Active = true;
        Assert.True(now.Active);
        game.Frames(3);
        Assert.False(late.Active);
    }

    [Theory]
    [InlineData(1.7778f, 800, 600, 80.0f)]
    [InlineData(1.7778f, 1600, 800, 60)]
    [InlineData(0.5625f, 1080, 1920, 60)]
    public void A_narrow_window_sees_more(float target, int width, int height, float view)
    {
        using var game = new TestGame();
        Window.Resize(new(width, height));
        var camera = Scenes.Active.Add(new SceneObject("Camera")).Add(new Camera { FieldOfView = 60 });
        camera.Object.Add(new CameraAspectRatioFix { targetAspect = target });
        game.Frames();
        Assert.Equal(view, camera.FieldOfView, 0.1f);
    }

    [Fact]
    public void Something_that_leaves_a_place_plays_its_effect_once()
    {
        using var game = new TestGame();
        var place = Scenes.Active.Add(new SceneObject("Place"));
        place.Add(new BoxCollider { IsTrigger = true });
        var effect = place.Add(new SceneObject("Dust")).Add(new Particles { PlaysAtOnce = false, Duration = 0.1f });
        place.Add<ParticlesOnTrigger>();
        var ball = Scenes.Active.Add(new SceneObject("Ball"));
        ball.Add(new Body { UsesGravity = false });
        ball.Add(new SphereCollider());
        game.Seconds(0.2f);
        Assert.False(effect.IsPlaying);
        ball.Position = new(0, 50, 0);
        game.Until(() => effect.IsPlaying, 1);
        Assert.False(place.Get<BoxCollider>().IsEnabled);
    }

    [Fact]
    public void Children_are_gone_at_once_and_new_ones_take_the_layer()
    {
        using var game = new TestGame();
        var box = Scenes.Active.Add(new SceneObject("Box") { Layer = "GUI" });
        Assert.Equal(("GUI", "/Box/GameObject"), (box.AddChildToGameObject().Layer, box.Children[0].Path));
        box.DestroyAllChildren();
        Assert.Empty(box.Children);
    }

    [Fact]
    public void What_the_camera_sees_has_its_place_on_a_widget()
    {
        using var game = new TestGame();
        Window.Resize(new(1080, 1920));
        var camera = Scenes.Active.Add(new SceneObject("Camera") { Tag = Camera.MainTag, LocalPosition = new(0, 10, 0),
            LocalRotation = Turn.Degrees(45, 0, 0) }).Add<Camera>();
        var page = Scenes.Active.Add("Nothing");
        page.Add<Screen>();
        game.Frames();
        var place = KMath.WorldToCanvasPosition(new(0, 0, 10), (Widget)page);
        Assert.True(place.Length() < 0.01f);
        Assert.True(KMath.WorldToCanvasPosition(new(1, 0, 10), (Widget)page).X > 10);
        Assert.Equal(10, KMath.GetPlaneIntersection(Window.Size / 2, camera).Z, 0.01f);
    }
}
