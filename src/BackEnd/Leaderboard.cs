namespace BackEnd;

/// <summary>The accounts of this device by a number of theirs, the best first.</summary>
static class Leaderboard
{
    public static object Of(IEnumerable<Account> accounts, Account player, Asked asked)
    {
        var statistic = asked.Get<string>("Statistic");
        var rows = accounts.OrderByDescending(account => Value(account, statistic)).Select((account, position) => new
        {
            account.DisplayName,
            Position = position,
            AccountId = account.Id,
            StatValue = Value(account, statistic),
            Profile = new { AccountId = account.Id, account.DisplayName }
        }).ToList();
        var amount = asked.Get<int>("Amount");
        var own = rows.FindIndex(row => row.AccountId == player.Id);
        var first = asked.Has("From") ? asked.Get<int>("From") : Math.Max(0, own - amount / 2);
        return new { Rows = rows.Skip(first).Take(amount) };
    }

    static int Value(Account account, string statistic) => statistic switch
    {
        "ELO" => account.Career.Rating,
        "Level" => account.Career.Level,
        _ => throw Refusal.NotFound($"statistic '{statistic}'")
    };
}
