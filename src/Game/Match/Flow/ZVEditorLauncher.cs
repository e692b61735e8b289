namespace Game.Match.Flow;

/// <summary>
/// For authors: plays a hand-made list of chances as a match, in place of a planned one. The three lists belong together row by row.
/// </summary>
public sealed class ZVEditorLauncher : Component, ISingle
{
    /// <summary>The id of the team that plays against itself when no fixture was prepared.</summary>
    const int TeamWithoutFixture = 175;
    const float SecondsBeforeLaunch = 0.5f;

    /// <summary>What a scene of its own needs around the launcher.</summary>
    public List<Template> InstantiateThis { get; set; } = [];
    public List<MatchChanceTypes> ChanceTypes { get; set; } = [];
    /// <summary>Names of plays. An empty one lets the chance choose.</summary>
    public List<string> SequenceList { get; set; } = [];
    public List<int> Minutes { get; set; } = [];

    protected override void Started()
    {
        foreach (var template in InstantiateThis) template.Copy();
        Run(LaunchWhenReady());
    }

    protected override void Destroyed() => VuruduCore.ForceEditorLauncher = false;

    IEnumerator<Wait> LaunchWhenReady()
    {
        yield return Wait.Until(() => MatchMNG.InstanceOrNone is not null);
        yield return Wait.GameSeconds(SecondsBeforeLaunch);
        Launch();
    }

    public void Launch()
    {
        VuruduCore.ForceEditorLauncher = true;
        if (MatchINFO.Encuentro is null) MatchINFO.HomeTeamID = MatchINFO.AwayTeamID = TeamWithoutFixture;
        var match = MatchMNG.Instance;
        match.CurrentMatch = new();
        for (var i = 0; i < ChanceTypes.Count; i++) match.CurrentMatch.AddChance(Minutes[i], Chance(ChanceTypes[i], SequenceList[i]));
        match.Run(match.StartMatch());
    }

    static IMatchChance Chance(MatchChanceTypes type, string play) => type switch
    {
        MatchChanceTypes.PlayerGoal => new PlayerChance_Goal(play),
        MatchChanceTypes.PlayerNoGoal => new PlayerChance_Fake(play),
        MatchChanceTypes.AutoplayGoal => new AutoplayChance_Goal(showTactics: false, play),
        MatchChanceTypes.AutoplayNoGoal => new AutoplayChance_NoGoal(play),
        MatchChanceTypes.GoalkeeperChance => new GoalkeeperChance(play),
        _ => new PlayerChance_Predefined(play, SCSequenceDifficulty.NORMAL),
    };
}
