namespace Tests.Visual;

/// <summary>A stored play from its first picture to its end.</summary>
sealed class PassAndShotScene : VisualScene
{
    protected override void Steps()
    {
        Play("behind-the-line");
        Check("time stands still for the swipe", () => Clock.Scale == 0);
        Seconds(1);
        Picture("time stands still");
        Swipe(to: new(-6, 0, 37));
        Seconds(0.5f);
        Picture("the pass");
        for (PlayOn(); !Attempt.IsOver; PlayOn()) Swipe(to: TopCorner);
    }
}
