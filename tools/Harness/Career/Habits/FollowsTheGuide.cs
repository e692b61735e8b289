using Engine.Testing;

namespace Game.Testing;

/// <summary>He does what the tutorial shows him: he draws what the hand draws, presses what it points at, and clicks words away.</summary>
sealed class FollowsTheGuide : Habit
{
    const int PointsOfSwipe = 20;
    const float SwipeSeconds = 0.4f;

    public override int Rank => Interruption;

    public override bool Act(Person person)
    {
        if (person.View.Select(widget => widget.GetOrNone<SwipeHint>()).FirstOrDefault(hint => hint is not null) is { } shown)
        {
            person.Pause();
            Vector2[] way = [.. Enumerable.Range(0, PointsOfSwipe + 1).Select(point => shown.PixelAt(point / (float)PointsOfSwipe))];
            foreach (var _ in Finger.Along(way, SwipeSeconds)) person.Game.Game.Frames();
            return true;
        }
        if (person.View.OfType<Button>().Where(button => button.Parent!.GetOrNone<TutorialCopyTween>() is not null).Any(person.TryTap))
            return true;
        var isTold = GuidePanel.InstanceOrNone?.Guide.IsShown == true || person.Sees("TutoComicPage_01");
        if (isTold) person.TapAt();
        return isTold;
    }
}
