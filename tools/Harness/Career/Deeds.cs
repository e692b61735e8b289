namespace Game.Testing;

/// <summary>What the tireless player has done since his career began, as far as the game does not count it.</summary>
public sealed class Deeds
{
    public int Negotiations { get; internal set; }
    public int WonBoxesOpened { get; internal set; }
    public int Retries { get; internal set; }
    public int ChallengeMatches { get; internal set; }
    public int ChallengeWins { get; internal set; }
}
