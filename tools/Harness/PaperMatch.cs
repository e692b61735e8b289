using Engine.Testing;

namespace Game.Testing;

/// <summary>A career whose matches are played on a PaperPitch: all their rules run, and nothing else.</summary>
public sealed class PaperMatch : IDisposable
{
    /// <summary>Long frames, for nothing here moves.</summary>
    const float FrameSeconds = 0.3f;
    const int Spain = 175;

    /// <param name="division">Of the player's club.</param>
    /// <param name="isMidTable">Else his club is the strongest.</param>
    public PaperMatch(int seed = 1, int division = 3, bool isMidTable = false)
    {
        Game = new(seed, FrameSeconds);
        Game.Load(ZVGameManager.GlobalPersistant);
        var leagues = DataManager.Instance.Competiciones.Values.OfType<Liga>();
        var clubs = leagues.First(league => league.NacionID == Spain && league.Division == division).EquiposCompeticion;
        Career = new(clubs[isMidTable ? clubs.Count / 2 : 0]);
        Match = Scenes.Active.Add(new SceneObject(nameof(MatchMNG))).Add<MatchMNG>();
        Match.Pitch = Pitch;
        Game.Frames();
    }

    public TestGame Game { get; }
    public TrialCareer Career { get; }
    public MatchMNG Match { get; }
    public PaperPitch Pitch { get; } = new();

    /// <summary>Takes the player's next fixture. One that was played here before can be played again.</summary>
    public void Prepare()
    {
        Pitch.Plays.Clear();
        Pitch.CutScenes.Clear();
        ZVGameManager.Instance.ConfigureNextMatch();
        MatchINFO.Encuentro!.EncuentroJugado = false;
    }

    /// <summary>Up to the final whistle.</summary>
    /// <param name="plan">In place of the score that the game would plan.</param>
    public void Play(Goals? plan = null)
    {
        Prepare();
        KickOff(plan);
        PlayOn();
    }

    public static void KickOff(Goals? plan = null)
    {
        var planned = DifficultyMNG.Instance.CalculateResult();
        MatchINFO.StartMatch(plan?.ToResult(MatchINFO.IsPlayerLocal) is { } score ? [score.HomeGoals, score.AwayGoals] : planned);
    }

    public void PlayOn() => Game.Until(() => Pitch.IsOver, atMostSeconds: 120);

    public void Dispose() => Game.Dispose();
}
