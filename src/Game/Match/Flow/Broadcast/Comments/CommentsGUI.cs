namespace Game.Match.Flow;

/// <summary>The balloon with the commentator's line at the start of a play. It keeps real time, for the play may stand still.</summary>
public sealed class CommentsGUI : Component
{
    const float SecondsShown = 3;

    [Child("Panel_Comments")] readonly Widget panelComments = null!;
    [Child("Panel_Comments/Balloon_Comments/Label")] readonly Label label = null!;

    readonly Subscriptions subscriptions = new();

    protected override void Started()
    {
        subscriptions.Add(SCEventTypes.SequenceEnd, Kill);
        subscriptions.Add(SCEventTypes.BallLaunched, MakeRoomForHeadline);
    }

    protected override void Destroyed() => subscriptions.Clear();

    /// <summary>What becomes of a shot is shouted in the same place.</summary>
    void MakeRoomForHeadline()
    {
        if (BallController.Instance.SwipeMode != SwipeMode.Shoot) return;
        StopRoutines();
        if (panelComments.Active) panelComments.Leave();
    }

    /// <param name="delay">Real seconds.</param>
    public void Show(string text, float delay)
    {
        label.Text = text;
        Run(Speak(delay));
    }

    IEnumerator<Wait> Speak(float delay)
    {
        if (delay > 0) yield return Wait.RealSeconds(delay);
        panelComments.Active = true;
        yield return Wait.RealSeconds(SecondsShown);
        panelComments.Leave();
    }

    public void Kill() => panelComments.Active = false;
}
