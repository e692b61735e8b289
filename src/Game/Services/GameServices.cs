namespace Game.Services;

/// <summary>What the game needs from outside. Whoever starts the game hands it over here, before the first scene is loaded.</summary>
public static class GameServices
{
    /// <summary>Without one the game behaves as if it were offline.</summary>
    public static IAccountService Accounts { get; set; } = new Offline();

    sealed class Offline : IAccountService
    {
        public void Ask(string operation, string arguments, Action<ServiceAnswer> answered) =>
            Loop.Post(() => answered(ServiceAnswer.Failed(PlayfabManagerBase.ServiceUnavailable, "no account service was handed to the game")));
    }
}
