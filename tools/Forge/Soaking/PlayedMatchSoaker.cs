/*
 * Plays whole matches of a trial career in a test game and adds up how much game time they fill.
 * The constructor loads the game, puts an AutoPlayer in the scene and subscribes to the unload
 * callback. Arrange waits out the loading and lets the career go on; Play then starts the match
 * and steps the game until that callback sets isBack.
 */
using Engine.Testing;
using Game.Testing;

namespace Forge.Soaking;

/// <summary>
/// Whole matches as the window would show them, one matchday after the other, with a finger that swipes and taps by itself.
/// </summary>
sealed class PlayedMatchSoaker : MatchSoaker
{
    const float LongestMatchSeconds = 900;
    const string ContinueButton = "Container_ScoreIntro/Button_Continue";

    readonly TestGame game;
    readonly TrialCareer career;
    float secondsPlayed;
    bool isBack;

    public PlayedMatchSoaker(int seed)
    {
        game = new(seed, frameSeconds: 1 / 30f);
        Window.Resize(new(540, 960));
        game.Load(ZVGameManager.GlobalPersistant);
        career = new(DataManager.Instance.Competiciones.Values.OfType<Liga>().First(league => league.Division == 2).EquiposCompeticion[0]);
        Scenes.Active.Add(new SceneObject(nameof(AutoPlayer))).Add<AutoPlayer>();
        ZVGameManager.Instance.OnMatchUnloadCallback += () => isBack = true;
        Log.Written += line =>
        {
            if (line.Text.Contains(StandstillWatch.Message)) Faults.Add(line.PlainText);
        };
    }

    /// <summary>
    /// Only finished matches count: 600 seconds of play in 20 seconds taken give 30.
    /// </summary>
    public double TimesRealTime => secondsPlayed / Taken.TotalSeconds;

    protected override void Arrange(int number)
    {
        game.Until(() => !LoadingScreenHelper.Instance.IsLoading);
        Scenes.Unload(ZVGameManager.StartListScene);
        career.KeepGoing();
    }

    protected override ZVMatch Play()
    {
        var start = Clock.Real;
        ZVGameManager.Instance.ConfigureNextMatch();
        MaterialsMNG.Instance.SetEquipaciones(MatchINFO.Encuentro!);
        ZVGameManager.Instance.StartMatch();
        // CurrentMatch can still be null after StartMatch, so frames must run until it exists.
        game.Until(() => MatchMNG.InstanceOrNone?.CurrentMatch is not null);
        var match = MatchMNG.Instance.CurrentMatch!;
        // The flag is still true from the match before and would end the loop at once without this
        // reset. Limit and button are checked once per game second.
        for (isBack = false; !isBack; game.Seconds(1))
        {
            if (Clock.Real - start > LongestMatchSeconds)
                throw new ContentException($"a match hangs in minute {MatchINFO.Time}, in the play '{SequenceMNG.LastLoadedSequenceName}'");
            if (Sight.PlaceOf(ContinueButton) is { } button) game.Tap(button);
        }
        secondsPlayed += Clock.Real - start;
        return match;
    }

    public override void Report()
    {
        base.Report();
        Console.WriteLine($"{secondsPlayed / 60:0.0} minutes of play, {TimesRealTime:0} times faster than real time");
    }

    public override void Dispose() => game.Dispose();
}
