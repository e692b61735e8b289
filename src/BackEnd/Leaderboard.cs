using System.Text.Json;

namespace BackEnd;

/// <summary>The accounts of this device by a number of theirs, the best first.</summary>
static class Leaderboard
{
    public static object Of(IEnumerable<Account> accounts, Account player, JsonElement asked)
    {
        var statistic = asked.GetProperty("Statistic").GetString();
        var rows = accounts.OrderByDescending(account => Value(account, statistic)).Select((account, position) => new
        {
            account.DisplayName,
            Position = position,
            AccountId = account.Id,
            StatValue = Value(account, statistic),
            Profile = new { AccountId = account.Id, account.DisplayName }
        }).ToList();
        var amount = asked.GetProperty("Amount").GetInt32();
        var first = asked.TryGetProperty("From", out var from) ? from.GetInt32() : Math.Max(0, rows.FindIndex(row => row.AccountId == player.Id) - amount / 2);
        return new { Rows = rows.Skip(first).Take(amount) };
    }

    static int Value(Account account, string? statistic) => statistic switch
    {
        "ELO" => account.Career.Rating,
        "Level" => account.Career.Level,
        _ => throw Refusal.NotFound($"statistic '{statistic}'")
    };
}
