namespace Tests.Match.Core;

public class SCEventsTests
{
    readonly List<string> calls = [];

    void First() => calls.Add("first");
    void Second() => calls.Add("second");

    [Fact]
    public void Subscribers_are_called_in_order_and_as_often_as_they_subscribed()
    {
        using var game = new TestGame();
        Subscribe(SCEventTypes.BallGoal, First);
        Subscribe(SCEventTypes.BallGoal, Second);
        Subscribe(SCEventTypes.BallGoal, First);
        Notify(SCEventTypes.BallGoal);
        Assert.Equal(["first", "second", "first"], calls);

        // The last of the two goes. A newly made callable for the same method counts as the same.
        Unsubscribe(SCEventTypes.BallGoal, new(First));
        calls.Clear();
        Notify(SCEventTypes.BallGoal);
        Assert.Equal(["first", "second"], calls);
    }

    [Fact]
    public void A_subscriber_for_once_is_called_once_and_can_leave_before()
    {
        using var game = new TestGame();
        Subscribe(SCEventTypes.BallOut, First, once: true);
        Subscribe(SCEventTypes.BallOut, Second, once: true);
        Unsubscribe(SCEventTypes.BallOut, Second);
        Notify(SCEventTypes.BallOut);
        Notify(SCEventTypes.BallOut);
        Assert.Equal(["first"], calls);
    }

    [Fact]
    public void Who_subscribes_while_an_event_is_told_hears_the_next_one()
    {
        using var game = new TestGame();
        void Invite()
        {
            calls.Add("invited");
            Subscribe(SCEventTypes.BallLaunched, First);
            Unsubscribe(SCEventTypes.BallLaunched, Second);
        }
        Subscribe(SCEventTypes.BallLaunched, Invite, once: true);
        Subscribe(SCEventTypes.BallLaunched, Second);
        Notify(SCEventTypes.BallLaunched);
        Assert.Equal(["invited", "second"], calls);
        Notify(SCEventTypes.BallLaunched);
        Assert.Equal(["invited", "second", "first"], calls);
    }

    [Fact]
    public void Clearing_an_event_drops_all_its_subscribers_and_no_others()
    {
        using var game = new TestGame();
        Subscribe(SCEventTypes.BallGoal, First);
        Subscribe(SCEventTypes.BallOut, Second);
        ClearEvent(SCEventTypes.BallGoal);
        Notify(SCEventTypes.BallGoal);
        Notify(SCEventTypes.BallOut);
        Assert.Equal(["second"], calls);
    }
}
