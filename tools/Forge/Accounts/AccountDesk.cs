using System.Text.Json;
using BackEnd;
using Engine.Testing;

namespace Forge.Accounts;

/// <summary>Speaks with the account service without a game: every question is answered at once.</summary>
sealed class AccountDesk : IDisposable
{
    readonly AccountService service;

    public AccountDesk(string folder)
    {
        service = new(folder);
        AccountId = LogIn();
    }

    public string AccountId { get; }
    public List<ZVSlotsResult.SlotItem> Slots => Call("GetBoxSlots").Deserialize<ZVSlotsResult>()!.Slots;
    public List<ZVInventoryResultItem> Cards =>
        Call("GetPlayerInventory").Deserialize<ZVInventoryResult>()!.InventoryResult.FindAll(item => item.IsCard());

    /// <summary>This also puts the cards of opened boxes into the collection.</summary>
    public string LogIn() =>
        Ask(ServiceOperation.Login, new { TitleId = "touchline", service.DeviceId, CreateAccount = true }).GetProperty("AccountId")
            .GetString()!;

    public JsonElement Ask(string operation, object arguments)
    {
        var answer = service.Answer(operation, JsonSerializer.Serialize(arguments));
        return answer.Succeeded ? JsonElement.Parse(answer.Json) : throw new ContentException($"error {answer.Error}: {answer.Message}");
    }

    public JsonElement Call(string function, object? arguments = null) =>
        Ask(ServiceOperation.Run, new { Function = function, Arguments = arguments }).GetProperty("Result");

    /// <summary>Calls a function, and returns whether it succeeded.</summary>
    public bool TryCall(string function, object? arguments = null) => service.Call(function, arguments).Succeeded;

    public void StartCareer()
    {
        foreach (var function in DirectCalls.OfNewCareer) Call(function);
    }

    public void Dispose() => service.Dispose();
}
