namespace Game.Match.Flow;

/// <summary>Footballers who act and the cameras that film them. Its children are known by their names: those with "Ally" or "Enemy"
/// play for the two sides, "Player" is the user's own, "OwnKeeper" and "RivalKeeper" keep goal, and those with "Camera" film.</summary>
public sealed class CutScene : Component
{
    /// <summary>How the names of each side's outfield players begin.</summary>
    public const string Ally = "Ally", Enemy = "Enemy";
    /// <summary>In an online match he is the other player's footballer.</summary>
    const string RivalCaptain = "Enemy1";

    /// <summary>Shown in place of a cut scene that cannot be loaded. Footballers who walk about fit any moment of a match.</summary>
    const string StandIn = "Match_HalfTime";
    /// <summary>A goalkeeper's looks follow from this role, as in the plays.</summary>
    const int GoalkeeperRole = 10;

    /// <summary>How the crowd feels while it is shown.</summary>
    public Crowd.Mood Mood { get; set; }

    public IEnumerable<SceneObject> Cameras => Object.Children.Where(child => child.Name.Contains("Camera"));
    public IEnumerable<SceneObject> Actors => Object.Children.Except(Cameras);

    static MatchAvatarAspectConfigMNG Looks => MatchAvatarAspectConfigMNG.Instance;
    static MaterialConfigurer Kits => MaterialConfigurer.Instance;

    /// <summary>
    /// One side's actors in all the cut scenes that are loaded, in the order in which they get shirts and looks. A player's own footballer
    /// is not among them.
    /// </summary>
    public static IEnumerable<SceneObject> CastOf(SceneObject cutScenes, string side) => cutScenes.Children
        .SelectMany(cutScene => cutScene.Children)
        .Where(actor => actor.Name.StartsWith(side, StringComparison.Ordinal) && !IsOpponent(actor));

    static bool IsOpponent(SceneObject actor) => actor.Name == RivalCaptain && OnlineMatchINFO.Opponent is not null;

    /// <summary>
    /// Loads a cut scene, still hidden. A missing or broken one is replaced by StandIn, or failing that by a view of the stadium.
    /// </summary>
    public static CutScene Load(string name, SceneObject parent) =>
        CopyOrNone(name, parent) ?? CopyOrNone(StandIn, parent) ?? parent.Add(EmptyStadium()).Get<CutScene>();

    static CutScene? CopyOrNone(string name, SceneObject parent)
    {
        try { return Template.Find(name).Copy(parent).Get<CutScene>(); }
        catch (Exception error) when (error is ContentException or System.Xml.XmlException)
        {
            Missing.Tell("cut scene", name, error.Message);
            return null;
        }
    }

    static SceneObject EmptyStadium()
    {
        var stadium = new SceneObject(nameof(EmptyStadium)) { Active = false };
        stadium.Add<CutScene>();
        stadium.Add(new SceneObject("Camera")).Add<Camera>().Object.Add<CutSceneCamera>();
        return stadium;
    }

    /// <param name="isPlayerThere">Otherwise a team-mate takes his part.</param>
    public void Dress(int playerTeamAspectId, int enemyTeamAspectId, bool isPlayerThere = true)
    {
        Looks.SetAgentsAspectCutScene(Object, playerTeamAspectId, enemyTeamAspectId);
        foreach (var actor in Actors)
        {
            if (actor.Name == "Player") DressPlayer(actor, playerTeamAspectId, isPlayerThere);
            else if (IsOpponent(actor)) DressOpponent(actor, enemyTeamAspectId, OnlineMatchINFO.Opponent!);
            else if (actor.Name == "OwnKeeper") DressKeeper(actor, playerTeamAspectId, isAlly: true);
            else if (actor.Name == "RivalKeeper") DressKeeper(actor, enemyTeamAspectId, isAlly: false);
        }
    }

    /// <summary>Before there is a career he is one of the team like any other.</summary>
    static void DressPlayer(SceneObject actor, int teamID, bool isThere)
    {
        if (!isThere || PlayerMNG.InstanceOrNone is not { } player)
        {
            Looks.SetAgentRandomStyle(actor, teamID, randomRol: false);
            Kits.SetPlayerName(actor, Kits.AllyShirtNameTextures[^1]);
            return;
        }
        Looks.SetAgentStyleAndColor(actor, player.GetPlayerAgentStyle());
        Kits.RenderNameTexture(SCPublicParams.Instance.PLAYER_NAME, player.Nombre, player.TShirtNumber);
        Looks.SetPlayerNameTex(actor);
        Kits.SetPlayerBoots(actor);
    }

    static void DressOpponent(SceneObject actor, int teamID, SteeredFootballer opponent)
    {
        if (opponent.Look is { } look) Looks.SetAgentStyleAndColor(actor, look);
        else Looks.SetAgentRandomStyle(actor, teamID, randomRol: false);
        var boots = Kits.GetPlayerBootsMaterial().Copy();
        boots.Set("_MainTex", MaterialsMNG.TextureOf(opponent.Boots));
        MaterialConfigurer.BootsOf(actor).Material = boots;
        var back = BackNameGenerator.BlankTexture();
        Kits.RenderNameTexture(back, opponent.Name, opponent.Number);
        Kits.SetPlayerName(actor, back);
    }

    /// <summary>In a play there is one goalkeeper, whose colour is everybody's. Here each needs his own.</summary>
    static void DressKeeper(SceneObject actor, int teamID, bool isAlly)
    {
        Looks.ChangeHairAndFacialHairAgent(actor, teamID, GoalkeeperRole);
        Kits.SetGoalkeeperSide(actor, isAlly);
        Kits.SetGoalkeeperColor(actor, KeeperColor(isAlly));
    }

    /// <summary>In an online match the creator's goalkeeper wears the same on both devices.</summary>
    public static SKColorF KeeperColor(bool isAlly) =>
        isAlly == (MatchINFO.IsPlayerAtHome || !OnlineMatchINFO.OnlineMatchStarted) ? Kits.AllyGoalkeeperColor : Kits.EnemyGoalkeeperColor;

    /// <summary>Left and right change places, for the actors and for the cameras. To be called before it is shown.</summary>
    public void Mirror()
    {
        foreach (var child in Object.Children)
        {
            child.LocalPosition *= new Vector3(-1, 1, 1);
            var turn = child.LocalRotation;
            child.LocalRotation = new(turn.X, -turn.Y, -turn.Z, turn.W);
            child.GetOrNone<CutSceneCamera>()?.Mirror();
        }
    }

    public void Show()
    {
        Object.Active = true;
        if (Crowd.InstanceOrNone is not { } crowd) return;
        crowd.SideWith(isRival: false);
        switch (Mood)
        {
            case Crowd.Mood.Jubilant: crowd.Celebrate(); break;
            case Crowd.Mood.Hopeful: crowd.Rise(); break;
            case Crowd.Mood.Dismayed: crowd.Groan(); break;
            default: crowd.Settle(); break;
        }
    }

    public void ShowWithRandomCamera()
    {
        EnableCutSceneRandomCamera();
        Show();
    }

    void EnableCutSceneRandomCamera() => FilmWith(Dice.Whole(0, Cameras.Count()));

    public void FilmWith(int camera)
    {
        foreach (var (number, candidate) in Cameras.Index()) candidate.Active = number == camera;
    }

    public void Hide() => Object.Active = false;
}
