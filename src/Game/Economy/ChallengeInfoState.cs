namespace Game.Economy;

/// <summary>Where the player is in the special event, and its next match.</summary>
public sealed class ChallengeInfoState
{
    public enum ChallengeState
    {
        None, NoneButInitialized, ChallengeMNGLoaded, PreMatchChallengeMenu, MatchChallengeMenu, RefleshChallengeMenu,
        PlayingMatchChallenge,
    }

    public ChallengeState CurrentChallengeState { get; set; }
    /// <summary>At home the player's team in the event.</summary>
    public Encuentro? MatchData { get; set; }

    public static bool IsBeforeChallengeMatch => IsChallengeState(ChallengeState.PreMatchChallengeMenu);
    /// <summary>Its match is being prepared or played.</summary>
    public static bool IsInChallengeMatch => IsBeforeChallengeMatch || IsChallengeState(ChallengeState.MatchChallengeMenu);

    public static bool IsChallengeState(ChallengeState state) =>
        ChallengeMNG.InstanceOrNone is { Active: true } challenges && challenges.ChallengeInfoState.CurrentChallengeState == state;
}
