using static Game.Economy.ChallengeInfoState;

namespace Game.Characters;

/// <summary>The scene that draws names and kits into textures, for shirts and screens. It stays for the whole run.</summary>
public sealed class NameGen_LS : LevelScript, ISingle
{
    const float ShortDelaySeconds = 0.1f, LongDelaySeconds = 0.25f;

    Encuentro? encuentro;

    public NameRT_Generator NameGen_Player { get; set; } = null!;
    /// <summary>The name that is being typed for a new career.</summary>
    public NameRT_Generator NameGen_IntroPlayer { get; set; } = null!;
    public NameRT_Generator NameGen_Team { get; set; } = null!;
    public TShirtRT_Generator HomeTShirtGen { get; set; } = null!;
    public TShirtRT_Generator AwayTShirtGen { get; set; } = null!;

    public override void OnLoad() => IsLoaded = true;

    /// <summary>It marks no mode of the game, so it does not announce itself as the other level scripts do.</summary>
    protected override void Created() { }

    protected override void Started()
    {
        SCEvents.Subscribe(SCEventTypes.MatchLoadingFinished, OnMatchStart);
        ProfileManager.Instance.OnProfileLoadedCallback += OnProfileLoaded;
    }

    protected override void Disabled()
    {
        SCEvents.Unsubscribe(SCEventTypes.MatchLoadingFinished, OnMatchStart);
        if (ProfileManager.InstanceOrNone is { } profiles) profiles.OnProfileLoadedCallback -= OnProfileLoaded;
    }

    public void OnProfileLoaded(int id)
    {
        NameGen_Player.Name = PlayerMNG.Instance.getName();
        CallAfter(LongDelaySeconds, renderPlayerName);
    }

    public void RenderPlayerName(string name)
    {
        NameGen_Player.Name = name;
        RenderPlayerName();
    }

    public void RenderPlayerName() => CallAfter(ShortDelaySeconds, renderPlayerName);

    public void RenderIntroPlayerName() => CallAfter(ShortDelaySeconds, renderIntroPlayerName);

    public void OnMatchStart()
    {
        SetupTShirts();
        RenderTShirts();
        RenderTeamName("");
    }

    /// <summary>Chooses the fixture: the tutorial's or an online match's goes before a challenge's, and that before the season's.</summary>
    public void SetupTShirts()
    {
        if (TutorialManager.InstanceOrNone is { OnTutorialMatch: true } tutorial) encuentro = tutorial.TutorialFixture;
        else if (OnlineMatchINFO.OnlineMatchStarted) encuentro = new(OnlineMatchINFO.IdCreatorTeam, OnlineMatchINFO.IdRivalTeam);
        else encuentro = ChallengeMatch() ?? MatchINFO.Encuentro;
    }

    static Encuentro? ChallengeMatch()
    {
        var isOn = IsChallengeState(ChallengeState.MatchChallengeMenu) || IsChallengeState(ChallengeState.PlayingMatchChallenge);
        return isOn ? ChallengeMNG.Instance.ChallengeInfoState.MatchData : null;
    }

    /// <summary>A training drill has no fixture, and so no shirts to draw.</summary>
    public void RenderTShirts()
    {
        if (encuentro is null) return;
        Run(HomeTShirtGen.RenderTShirt(encuentro));
        Run(AwayTShirtGen.RenderTShirt(encuentro));
    }

    /// <summary>An empty name stands for the fixture's home team.</summary>
    public void RenderTeamName(string name)
    {
        NameGen_Team.Name = name == "" ? HomeTeamName() : name;
        CallAfter(LongDelaySeconds, RenderTeam);
    }

    string HomeTeamName() => encuentro is null ? "" : Fallbacks.TeamOrPlaceholder(encuentro.EquipoLocalID).ShownName;

    void renderPlayerName() => NameGen_Player.Render();
    void renderIntroPlayerName() => NameGen_IntroPlayer.Render();
    void RenderTeam() => NameGen_Team.Render();
}
