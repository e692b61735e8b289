namespace Game.Services;

/// <summary>Sends a damaged career to the support.</summary>
[StandIn]
public static class SendProfileData
{
    /// <summary>What was asked for, newest last. There is no mail yet.</summary>
    public static void AutoSendDataOnError(bool loadFailure, bool wrongData, string extraInfo) =>
        Log.Write("SUPPORT", $"{extraInfo} (load failure: {loadFailure}, wrong data: {wrongData})");
}
