namespace Tests.Services;

public sealed class ReminderTests : IDisposable
{
    readonly Timers timers = new();
    readonly List<string> shown = [];
    readonly AccountGame account;

    public ReminderTests()
    {
        GameServices.Notifications = new TimedNotificationProvider(timers, (title, text) => shown.Add(text));
        account = new();
        AccountGame.Facade.StartUnlockSkill(SCTypes.TrainingType.Potencia, withGems: false, skills => { });
        account.ReadAgain();
    }

    public void Dispose()
    {
        GameServices.Notifications = null;
        account.Dispose();
    }

    int TrainingReminders => shown.Count(text => text == Texts.Get("K_Notification_Training"));

    [Fact]
    public void A_player_who_leaves_during_a_training_is_reminded_once_at_its_end()
    {
        var left = SkillsMNG.Instance.GetTimeRemaining(SCTypes.TrainingType.Potencia);
        Assert.True(left > 1);
        Window.Minimise();
        timers.RunUntil(left - 1);
        Assert.Equal(0, TrainingReminders);
        timers.RunUntil(left);
        Assert.Equal(1, TrainingReminders);
        timers.RunUntil(TimeSpan.FromDays(3).TotalSeconds);
        Assert.Equal(1, TrainingReminders);
        Assert.Contains("the fans", shown[^1]);
        Assert.DoesNotContain(shown, text => text.Contains('$'));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nothing_comes_after_he_has_returned_or_when_he_has_switched_them_off(bool returns)
    {
        ZVNotifications.Instance.SetNotificationsEnabled(returns);
        Window.Minimise();
        if (returns) Window.Restored.Raise();
        timers.RunUntil(TimeSpan.FromDays(3).TotalSeconds);
        Assert.Empty(shown);
    }

    sealed class Timers : TimeProvider
    {
        readonly List<Timer> waiting = [];

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            waiting.Add(new(waiting, callback, dueTime));
            return waiting[^1];
        }

        public void RunUntil(double seconds)
        {
            foreach (var timer in waiting.Where(timer => timer.Due.TotalSeconds <= seconds).OrderBy(timer => timer.Due).ToList())
            {
                timer.Dispose();
                timer.Callback(null);
            }
        }

        sealed record Timer(List<Timer> Waiting, TimerCallback Callback, TimeSpan Due) : ITimer
        {
            public bool Change(TimeSpan dueTime, TimeSpan period) => throw new NotSupportedException();
            public void Dispose() => Waiting.Remove(this);
            public ValueTask DisposeAsync() => throw new NotSupportedException();
        }
    }
}
