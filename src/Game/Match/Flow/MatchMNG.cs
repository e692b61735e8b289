namespace Game.Match.Flow;

/// <summary>Runs a match from minute to minute.</summary>
public sealed partial class MatchMNG : MatchCore
{
    /// <summary>Whether the next retry may cost nothing.</summary>
    public bool AllowFree { get; set; } = true;
    /// <summary>Started by an author's tool and not by a career.</summary>
    public static bool DevelopmentINIT { get; set; }
    /// <summary>The gems that the next retry costs.</summary>
    public int RetryCost() => 1;
    /// <summary>The match in which a new player learns to play.</summary>
    public IEnumerator<Wait> StartTutorialMatch() { yield break; }
    public void OnPlaySequenceFail() { }
    public void OnRetryOk() { }
    public void ReplayCancel() { }
}
