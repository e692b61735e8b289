namespace Game.Ui.Events;

/// <summary>Writes the time until a date into the label that it stands on, and ends with that label.</summary>
public sealed class DateCountdown : Component
{
    DateTime date;

    public void CountTo(DateTime goal)
    {
        date = goal;
        Frame();
    }

    protected override void Frame()
    {
        var label = (Label)Object;
        var now = ChallengeMNG.Instance.ChallengeInfoState.Now;
        if (date > now) label.TickInUnits(date - now);
        else label.Text = ChallengeData.DateToStringCountdown(date);
    }
}
