namespace Game.Testing;

/// <summary>With coins to spare he drops in at the casino. There his habit takes over.</summary>
sealed class VisitsCasino : Errand
{
    const int EveryMatchdays = 5, SpareBets = 4;

    public override bool IsDue(Person person) =>
        person.Matchdays % EveryMatchdays == 3 && PlayerMNG.Instance.getCoins >= SpareBets * BetLadder.Unit;

    public override void Do(Person person)
    {
        person.Tap("Container_Resp/Button_Social");
        person.Pause(1);
        person.Tap("Container_Casino/Button_Casino");
    }
}
