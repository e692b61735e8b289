using System.Text.Json;
using BackEnd;

namespace Engine.Testing;

/// <summary>Calls the named functions of an account service without a game, and gets the answers at once.</summary>
public static class DirectCalls
{
    /// <summary>The functions that start a career, in the order in which the game calls them.</summary>
    public static IReadOnlyList<string> OfNewCareer { get; } =
    [
        "ClearUserInventory", "SetUpInitialInventory", "InitContract", "InitRelations", "InitSkills", "InitializeNewProfileReadOnlyData",
        "InitializeNewProfilePublicData", "ResetExtra", "SetNotNewProfile",
    ];

    public static ServiceAnswer Call(this AccountService service, string function, object? arguments = null) =>
        service.Answer(ServiceOperation.Run, JsonSerializer.Serialize(new { Function = function, Arguments = arguments }));
}
