using Forge.Accounts;

namespace Forge.Commands;

sealed class PlanEconomy : Command
{
    const int DaysPerLine = 5;

    public override string Name => "economy";
    public override string Options => "[DAYS] [--seed N]";
    public override string What => "lets players of three, ten and thirty matches a day live on the economy";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        Storage.Folder = Directory.CreateTempSubdirectory("touchline-").FullName;
        try
        {
            Scenes.Load("Global_Persistant");
            Loop.RunFrame(1 / 60f);
            foreach (var matchesPerDay in new[] { 3, 10, 30 }) Play(matchesPerDay, arguments.Count(60), arguments.Number("seed", 1));
        }
        finally { Directory.Delete(Storage.Folder, recursive: true); }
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
        Console.WriteLine($"{"day",5}{"level",7}{"rating",8}{"a match",9}{"coins",8}{"gems",6}{"cards",7}{"their levels",14}{"upgrades",10}{"unpaid",8}{"boxes",7}{"skills",8}{"missed",8}{"empty sessions",16}");
        for (var day = 1; day <= days; day++)
        {
            player.PlayDay();
            if (day > 2 && day % DaysPerLine != 0) continue;
            Console.WriteLine($"{day,5}{player.Level,7}{player.Rating,8}{player.Income,9}{player.Coins,8}{player.Gems,6}{player.Cards.Count,7}{player.Cards.Average(card => card.CurrentLevel),14:0.0}{player.Upgrades,10}{player.WaitingForCoins,8}{player.BoxesOpened,7}{player.SkillPoints,8}{player.MatchesMissed,8}{$"{player.EmptySessions} of {player.Sessions}",16}");
        }
    }
}
