namespace Game.Testing;

/// <summary>
/// While a contract is haggled over he goes on with it, whatever has come between. A first handshake waits for him for ever.
/// </summary>
sealed class ShakesHands : Habit
{
    const float Greed = 0.8f;

    public override int Rank => Interruption;

    public override bool Act(Person person)
    {
        if (Haggler.Running is not { IsOpen: true }) return false;
        Haggler.Play(person.Game.Game, Greed);
        return true;
    }
}
