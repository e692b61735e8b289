using System.Text.Json;
using System.Text.Json.Nodes;
using BackEnd;
using Forge.Accounts;

namespace Forge.Commands;

sealed class Account : Command
{
    static readonly JsonSerializerOptions readable = new() { WriteIndented = true };

    public override string Name => "account";
    public override string Options => "[new | functions | FUNCTION key=value...] [--data DIR]";
    public override string What => "shows the player's account, starts it anew, or runs one of its functions";

    public override int Run(Arguments arguments)
    {
        using var desk = new AccountDesk(AccountService.FolderIn(arguments.Text("data")
            ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Touchline")));
        switch (arguments.Plain.FirstOrDefault())
        {
            case null: break;
            case "new": desk.StartCareer(); break;
            case "functions":
                foreach (var function in AccountService.Functions) Console.WriteLine(function);
                return 0;
            case var function:
                Console.WriteLine(JsonSerializer.Serialize(desk.Call(function, Read(arguments.Plain.Skip(1))), readable));
                break;
        }
        Show(desk);
        return 0;
    }

    /// <summary>"amount=3 withGems=false itemId=Boots_Common_01": what is no number and no truth is a text.</summary>
    static JsonObject Read(IEnumerable<string> words)
    {
        var read = new JsonObject();
        foreach (var word in words)
        {
            if (word.Split('=', 2) is not [var key, var value]) throw new ContentException($"'{word}' is no argument: write key=value");
            read[key] = ValueOf(value);
        }
        return read;
    }

    static JsonNode ValueOf(string text)
    {
        if (bool.TryParse(text, out var truth)) return truth;
        if (int.TryParse(text, out var whole)) return whole;
        return float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : text;
    }

    static void Show(AccountDesk desk)
    {
        var data = desk.Ask(ServiceOperation.GetReadOnlyData, new { }).Deserialize<Dictionary<string, string>>()!;
        var balances = desk.Ask(ServiceOperation.GetInventory, new { }).GetProperty("Balances");
        Console.WriteLine($"""
            account {desk.AccountId}
              level     {data["Level"]}, {data["CurrentExp"]} of {data["MaxExp"]} points, rating {data["ELO"]}
              money     {balances.GetProperty("CO")} coins, {balances.GetProperty("GE")} gems
              energy    {data["CurEnergyPieces"]} pieces
              contract  {data["Contract"]}
              people    {data["Relations"]}
              equipped  {data["CurrentDeck"]}
            """);
        foreach (var card in desk.Cards)
            Console.WriteLine($"  card      {card.ItemId,-24} level {card.CustomData!.Level}, {card.CustomData.Amount} copies");
        foreach (var slot in desk.Slots.Where(slot => slot.BoxType != ""))
        {
            var left = TimeSpan.FromSeconds(slot.RemainingSeconds);
            Console.WriteLine($"  slot {slot.Id}    {slot.BoxType} box of level {slot.Level}, {slot.State}, {left}");
        }
    }
}
