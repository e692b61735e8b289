using System.Text.Json;
using BackEnd;

namespace Tests;

/// <summary>An account of its own for each test, spoken to without a game.</summary>
sealed class Desk : IDisposable
{
    AccountService service;

    public Desk(string title = "touchline")
    {
        Clock.Service = new(2030, 8, 1, 12, 0, 0);
        Dice.Seed(1);
        service = new(Folder);
        LogIn(title);
        foreach (var function in DirectCalls.OfNewCareer) Call(function);
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("touchline-").FullName;

    public void LogIn(string title = "touchline") =>
        Ask(ServiceOperation.Login, new { TitleId = title, service.DeviceId, CreateAccount = true });

    /// <summary>As if the game had been closed and opened.</summary>
    public void Restart(Action? meanwhile = null)
    {
        service.Dispose();
        meanwhile?.Invoke();
        service = new(Folder);
        LogIn();
    }

    public static void Wait(double hours = 0, double minutes = 0, double seconds = 0) =>
        Clock.Service += TimeSpan.FromHours(hours) + TimeSpan.FromMinutes(minutes) + TimeSpan.FromSeconds(seconds);

    public ServiceAnswer Try(string operation, object arguments) => service.Answer(operation, JsonSerializer.Serialize(arguments));

    public JsonElement Ask(string operation, object arguments)
    {
        var answer = Try(operation, arguments);
        Assert.True(answer.Succeeded, $"{operation} {JsonSerializer.Serialize(arguments)}: {answer.Error} {answer.Message}");
        return JsonElement.Parse(answer.Json);
    }

    public JsonElement Call(string function, object? arguments = null) =>
        Ask(ServiceOperation.Run, new { Function = function, Arguments = arguments }).GetProperty("Result");

    /// <summary>The number of the refusal. Nothing may have changed.</summary>
    public int Refused(string function, object? arguments = null)
    {
        var before = State;
        var answer = service.Call(function, arguments);
        Assert.False(answer.Succeeded, $"{function} {JsonSerializer.Serialize(arguments)} was allowed");
        Assert.Equal(before, State);
        return answer.Error;
    }

    public int Coins => Ask(ServiceOperation.GetInventory, new { }).GetProperty("Balances").GetProperty("CO").GetInt32();
    public int Gems => Ask(ServiceOperation.GetInventory, new { }).GetProperty("Balances").GetProperty("GE").GetInt32();
    public int Energy => Call("GetEnergyStatus").GetProperty("CurEnergyPieces").GetInt32();
    public Dictionary<string, string> Data => Ask(ServiceOperation.GetReadOnlyData, new { }).Deserialize<Dictionary<string, string>>()!;
    public void Give(int coins = 0, int gems = 0)
    {
        Call("ProcessMessage", new { Operation = "AddCoins", Amount = coins });
        Call("ProcessMessage", new { Operation = "AddGems", Amount = gems });
    }

    public (int Level, int Copies) Card(string id)
    {
        var data = Call("GetPlayerInventory").GetProperty("InventoryResult").EnumerateArray()
            .Single(item => item.GetProperty("ItemId").GetString() == id).GetProperty("CustomData");
        return (data.GetProperty("Level").GetInt32(), data.GetProperty("Amount").GetInt32());
    }

    /// <summary>Type and state of the boxes in the slots.</summary>
    public string Slots =>
        string.Join(" ", Call("GetBoxSlots").GetProperty("Slots").EnumerateArray()
            .Select(slot => slot.TryGetProperty("BoxType", out var type) ? $"{type}:{slot.GetProperty("State")}" : "-"));

    public void WinMatch(int playerGoals = 1, bool isTutorial = false)
    {
        Call("StartMatch", new { opportunities = 3, rivalElo = 500, isTutorial });
        for (var goal = 0; goal < playerGoals; goal++) Call("PlayerGoal");
        Call("FinishMatch");
    }

    /// <summary>Everything that a game can read.</summary>
    public string State =>
        string.Join("\n", Coins, Gems, JsonSerializer.Serialize(Data), Slots, Call("GetPlayerInventory"), Call("GetRewardsBoxesStatus"),
            Call("GetEnergyStatus"), Call("GetSkills"));

    public void Dispose()
    {
        service.Dispose();
        Directory.Delete(Folder, recursive: true);
    }
}
