using Tests.Match.Ball;

namespace Tests.Visual;

/// <summary>While time stands still the player pinches, drags and changes the window. Then his swipe goes where he aims.</summary>
sealed class LookingAroundScene : ShotScene
{
    const int PinchFrames = 20;

    static ZVCamera View => ZVCamera.Instance;

    protected override void Shoot()
    {
        Begin(ShotTry.From(ShotTry.Front));
        Pinch(fromApart: 100, toApart: 500);
        Check("the view is nearer", () => View.CurrentZoom < 0.65f);
        for (var times = 0; times < 3; times++) Pinch(fromApart: 500, toApart: 100);
        Check("it goes no farther than it may", () => View.CurrentZoom == View.MaxZoom);

        Step("drag");
        Running.Swipe(new(100, 200), new(250, 200));
        Film("turned", 1, 0.7f);
        Resize(1280, 720);
        Film("wide", 1, 0.5f);
        Aim(ShotTry.TopCorner);
        Until("it is a goal", () => Shot.IsGoal);
    }

    /// <summary>In pixels.</summary>
    void Pinch(float fromApart, float toApart)
    {
        Step("pinch");
        for (var frame = 0; frame <= PinchFrames + 2; frame++)
        {
            var reach = new Vector2(0, float.Lerp(fromApart, toApart, Math.Min(frame / (float)PinchFrames, 1)) / 2);
            Touches.Set(0, Window.Size / 2 + reach, isDown: frame <= PinchFrames);
            Touches.Set(1, Window.Size / 2 - reach, isDown: frame <= PinchFrames);
            Running.Frames();
        }
        Film("pinched", 1, 0.7f);
    }
}
