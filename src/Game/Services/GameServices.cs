using System.Security.Cryptography;
using System.Text;

namespace Game.Services;

/// <summary>What the game needs from outside. Whoever starts the game hands it over here, before the first scene is loaded.</summary>
public static class GameServices
{
    const int LettersInLog = 6;

    /// <summary>Never has a connection.</summary>
    public static readonly IAccountService Nobody = new Offline();

    public static IAccountService Accounts { get; private set; } = Nobody;
    /// <summary>What this device logs in with. It opens the account, so it never stands in a log.</summary>
    public static string DeviceId { get; private set; } = "";
    /// <summary>Enough to tell two devices apart, and no way to log in.</summary>
    public static string DeviceHash => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(DeviceId)))[..LettersInLog];

    /// <summary>While it is null the records are dropped.</summary>
    public static IRecords? Analytics { get; set; }
    public static NotificationProvider? Notifications { get; set; }

    /// <summary>Where a game server on this machine leaves its card.</summary>
    public static string? LocalServerCard { get; set; }

    public static void HandOver(IAccountService accounts, string deviceId) => (Accounts, DeviceId) = (accounts, deviceId);

    sealed class Offline : IAccountService
    {
        public void Ask(string operation, string arguments, Action<ServiceAnswer> answered) =>
            Loop.Post(() => answered(ServiceAnswer.Failed(ServiceError.Unavailable, "no account service was handed to the game")));
    }
}
