namespace Game.Match.Flow;

/// <summary>What all chances do alike: ask for a play in the kits of the match, and open it once it stands on the pitch.</summary>
public abstract class BaseChance : IMatchChance
{
    protected const int Home = 0, Away = 1;
    /// <summary>So many plays are tried for one chance before the match goes on without it.</summary>
    const int MostTries = 3;

    int Team;
    float Delay;
    MatchResult result;
    bool isExecuting, isFinished, isLoaded;

    /// <param name="playName">Empty lets the chance choose.</param>
    protected BaseChance(bool isOfPlayersSide, string playName)
    {
        Team = isOfPlayersSide == MatchINFO.IsPlayerLocal ? Home : Away;
        PlayName = playName;
    }

    protected string PlayName { get; private set; }
    protected string Comment { get; private set; } = "";
    protected static MatchMNG Match => MatchMNG.Instance;
    protected static SequenceDB Plays => SequenceDB.Instance;

    public abstract MatchChanceTypes GetChanceType();
    public float GetDuration() => Delay;
    public void SetDuration(float d) => Delay = d;
    public int GetTeam() => Team;
    public void SetTeam(int team) => Team = team;
    public bool IsExecuting() => isExecuting;
    public bool IsFinished() => isFinished;
    public void SetFinished(bool f) => isFinished = f;
    public virtual MatchResult GetResult() => result;
    public string GetComment() => Comment;

    public void SetResult(MatchResult r)
    {
        result = r;
        isFinished = true;
    }

    /// <summary>Chooses the play, and says how it is to be played.</summary>
    protected abstract SCSequenceConfig Request();

    /// <summary>The play stands on the pitch: tells the match what to show with it.</summary>
    protected abstract void Open();

    protected void Say(string key)
    {
        var teamName = Team == Home ? MatchINFO.HomeTeamName : MatchINFO.AwayTeamName;
        Comment = CommentsHelper.GetComment(key, teamName, 0);
    }

    /// <summary>One of the numbered lines of a family. None comes again before the others were heard.</summary>
    protected static string LineOf(string family, int lines) =>
        Dice.PickUnused([.. Enumerable.Range(1, lines).Select(number => $"{family}{number}")], MatchINFO.HeardLines);

    public IEnumerator<Wait> Execute(SequenceCallBack callback)
    {
        isExecuting = true;
        Match.CurrentPlayerChance = this;
        if (Delay > 0) yield return Wait.RealSeconds(Delay);
        Launch(callback, MostTries);
    }

    void Launch(SequenceCallBack callback, int triesLeft)
    {
        var config = Request() with { useTimeStop = true };
        SetTeams(ref config);
        SCEvents.Subscribe(SCEventTypes.SequenceLoaded, OnLoaded, once: true);
        Match.Pitch.LaunchSequence(config, outcome =>
        {
            if (isLoaded) callback(outcome);
            else ReplaceUnreadablePlay(callback, triesLeft - 1);
        });
    }

    void OnLoaded()
    {
        isLoaded = true;
        Open();
    }

    /// <summary>A play that ends before it was loaded could not be built.</summary>
    void ReplaceUnreadablePlay(SequenceCallBack callback, int triesLeft)
    {
        SCEvents.Unsubscribe(SCEventTypes.SequenceLoaded, OnLoaded);
        PlayName = "";
        if (triesLeft > 0)
        {
            Launch(callback, triesLeft);
            return;
        }
        SetResult(default);
        callback(default);
    }

    /// <summary>The two teams of the match, in their kits and with the crests that the walk-out has shown.</summary>
    public static void SetTeams(ref SCSequenceConfig config)
    {
        (config.PlayerTeamAspectId, config.EnemyTeamAspectId) = (MatchINFO.GetPlayerTeamId(), MatchINFO.GetEnemyTeamId());
        config.SetShields(config.PlayerTeamAspectId, config.EnemyTeamAspectId, useAsRandomSeed: true);
        SetMaterials(ref config);
    }

    /// <summary>Where nobody has chosen kits, black plays against black and white stripes.</summary>
    public static void SetMaterials(ref SCSequenceConfig config)
    {
        SKColorF black = SKColors.Black, white = SKColors.White;
        var kits = MaterialsMNG.InstanceOrNone;
        config.friendClothesType = kits?.FriendClothesType ?? SCTypes.TipoEquipacion.Lisa;
        config.friendShirtColor1 = kits?.FriendTShirt1Color ?? black;
        config.friendShirtColor2 = kits?.FriendTShirt2Color ?? white;
        config.friendPantsColor = kits?.FriendPantsColor ?? black;
        config.enemyClothesType = kits?.EnemyClothesType ?? SCTypes.TipoEquipacion.RayasVerticales;
        config.enemyShirtColor1 = kits?.EnemyTShirt1Color ?? white;
        config.enemyShirtColor2 = kits?.EnemyTShirt2Color ?? black;
        config.enemyPantsColor = kits?.EnemyPantsColor ?? white;
    }
}
