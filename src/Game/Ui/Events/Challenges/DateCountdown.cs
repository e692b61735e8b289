namespace Game.Ui.Events;

/// <summary>Writes the time until a date into the label that it stands on, and ends with that label.</summary>
public sealed class DateCountdown : Component
{
    const float SecondsBetweenUpdates = 1;

    DateTime date;

    public void CountTo(DateTime goal)
    {
        date = goal;
        UpdateTime();
        CancelCalls();
        CallEvery(SecondsBetweenUpdates, UpdateTime, first: SecondsBetweenUpdates);
    }

    void UpdateTime()
    {
        var label = (Label)Object;
        if (date > Clock.Service) label.TickInUnits(date - Clock.Service);
        else label.Text = ChallengeData.DateToStringCountdown(date);
    }
}
