namespace Game.Online;

/// <summary>The older online match, in which each player plays alone and the results are compared.</summary>
[StandIn]
public sealed class OnlineMatchMNG : Component, ISingle
{
    public const string LogTag = "BACKENDMNG";
    public void OnSequenceFinished(PlayResult result) { }
    public void SetMatchFinished() => OnlineMatchINFO.OnlineMatchStarted = false;
}
