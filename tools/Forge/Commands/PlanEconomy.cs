using Forge.Accounts;

namespace Forge.Commands;

sealed class PlanEconomy : Command
{
    const int DaysPerLine = 5;

    static readonly (string Title, Func<PlannedPlayer, object> Value)[] columns =
    [
        ("level", player => player.Level),
        ("rating", player => player.Rating),
        ("a match", player => player.Income),
        ("coins", player => player.Coins),
        ("gems", player => player.Gems),
        ("cards", player => player.Cards.Count),
        ("their levels", player => $"{player.Cards.Average(card => card.CurrentLevel):0.0}"),
        ("upgrades", player => player.Upgrades),
        ("unpaid", player => player.WaitingForCoins),
        ("boxes", player => player.BoxesOpened),
        ("skills", player => player.SkillPoints),
        ("missed", player => player.MatchesMissed),
        ("empty sessions", player => $"{player.EmptySessions} of {player.Sessions}"),
    ];

    public override string Name => "economy";
    public override string Options => "[DAYS] [--seed N]";
    public override string What =>
        "a quick look at the economy: players of three, ten and thirty matches a day live on it, without retries and luxury";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        using var data = new TemporaryData();
        Scenes.Load("Global_Persistant");
        Loop.RunFrame(1 / 60f);
        foreach (var matchesPerDay in new[] { 3, 10, 30 }) Play(matchesPerDay, arguments.Count(60), arguments.Number("seed", 1));
        return 0;
    }

    static void Play(int matchesPerDay, int days, int seed)
    {
        Dice.Seed(seed);
        Clock.Service = new(2030, 8, 1, 0, 0, 0);
        using var desk = new AccountDesk(Storage.PathOf($"{matchesPerDay}"));
        desk.StartCareer();
        var player = new PlannedPlayer(desk, matchesPerDay);
        Console.WriteLine($"\n{matchesPerDay} matches a day");
        Console.WriteLine("  day" + string.Concat(columns.Select(column => $"   {column.Title}")));
        for (var day = 1; day <= days; day++)
        {
            player.PlayDay();
            if (day > 2 && day % DaysPerLine != 0) continue;
            var cells = columns.Select(column => $"{column.Value(player)}".PadLeft(column.Title.Length + 3));
            Console.WriteLine($"{day,5}{string.Concat(cells)}");
        }
    }
}
