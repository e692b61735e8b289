/*
 * Times a stored play from its launch until the event that its sequence is loaded, counting the
 * frames that this takes.
 */
using Game.Testing;

namespace Forge.Figures;

sealed class PlayLaunch : Figure
{
    public override string Name => "play: from its launch until it stands on the pitch, scenes loaded";
    public override string Budget => "300 ms";

    public override string Measure()
    {
        using var table = new PlayTry();
        var request = StoredPlay.Named("five-man-wall").Request();
        var frames = 0;
        var isBuilt = false;
        // Subscribed once for all rounds, so each round must reset the flag before it launches.
        SCEvents.Subscribe(SCEventTypes.SequenceLoaded, () => isBuilt = true);
        var work = Median(() =>
        {
            isBuilt = false;
            table.Launch(request);
            for (frames = 0; !isBuilt; frames++) table.Game.Frames();
            VuruduCore.StopSequence();
        });
        // The time is a median, but the frames are those of the last round.
        return $"{work:0} ms of work in {frames} frames";
    }
}
