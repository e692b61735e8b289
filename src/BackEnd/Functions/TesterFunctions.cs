namespace BackEnd;

/// <summary>What the debug console needs and no player may have. A build without the console is without these too.</summary>
sealed class TesterFunctions : AccountFunctions
{
    public object GiveTesterCard(string ItemId, int Amount)
    {
        if (Amount < 1) throw Refusal.WrongArguments($"{Amount} is no number of cards");
        Account.Collection.Add(CardDatabase.Card(ItemId).Id, Amount);
        return Done;
    }

    public object MakeTesterBoxesDue()
    {
        Account.Rewards.NextFree = Account.Rewards.NextGoals = Account.Now;
        return Done;
    }
}
