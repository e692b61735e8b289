namespace Game.Match.Flow;

/// <summary>All that the rules of a match need of the 3D world. What happens there comes back as SCEvents.
/// LivePitch is the real one; with PaperPitch whole matches run without a footballer.</summary>
public interface IPitch
{
    void LaunchSequence(SCSequenceConfig config, SequenceCallBack? callback);
    void LaunchTransition(SCTransitionConfig config, SequenceCallBack callback);

    /// <summary>The play is the rival's, and runs by itself.</summary>
    bool Autoplay { get; }
    SCSequenceDifficulty Difficulty { get; set; }
    bool IsPlayerStarting { get; }
    bool HadPlayerBallLast { get; }
    /// <summary>Whoever had the ball last got it from the player.</summary>
    bool HasPlayerPassedLast { get; }
    /// <summary>Whoever had the ball last was allowed to shoot.</summary>
    bool WasShotAllowed { get; }
    /// <summary>Metres of the ball's last flight.</summary>
    int FlightLength { get; }

    /// <summary>Puts his name and number on the player's shirt, and in his own plays the marker at his feet.</summary>
    void ShowPlayer(Template? marker);
    /// <summary>Fades the picture in, in real seconds, and lets time run.</summary>
    void Open(float seconds, float delay);
    /// <summary>The play has failed: the ball and the recording stop.</summary>
    void Halt();
    /// <summary>Nobody will try it again.</summary>
    void GiveUp(bool fadeOut);
    /// <summary>The play is broken off in its middle, and nobody hears of its end.</summary>
    void Abandon();
    void ReleaseCamera();
    void Clear();
    /// <summary>Goalkeeper and clock are as a new play needs them.</summary>
    void MakeReady();
}
