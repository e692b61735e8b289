namespace Game.Testing;

/// <summary>In a real play he takes the offer of another try when it is worth its gems.</summary>
sealed class BuysRetries : Habit
{
    public override int Rank => Interruption;

    public override bool Act(Person person)
    {
        if (!person.Sees("Button_Replay") || !Retries.IsWorthIt(ReplayMNG.Instance.SequenceRetryCount)) return false;
        if (!person.TryTap("Button_Replay")) return false;
        person.Deeds.Retries++;
        return true;
    }
}
