namespace Game.Qa;

/// <summary>
/// Asks for the match to try: club, fixture, the player's place, skills and cards, and whether its chances are planned or listed.
/// </summary>
public sealed class MatchTestForm : Component
{
    const int FirstNation = 62, FirstSkill = 30, FirstElo = 700;
    /// <summary>The tactic cards grow with the player: one level for so many points of skill.</summary>
    const int SkillForCardLevel = 10;

    /// <param name="List">None lets the game plan the chances.</param>
    sealed record Schedule(string Key, string? List);

    static readonly Schedule[] schedules =
    [
        new("K_Test_AsPlanned", null),
        new("K_Test_EndToEnd", "15 PlayerGoal, 35 AutoplayGoal, 70 PlayerGoal"),
        new("K_Test_InGoal", "30 GoalkeeperChance, 75 GoalkeeperChance"),
        new("K_Test_Fights", "25 Null first-shoulder, 65 Null hold-him-off"),
        new("K_Test_Goalless", "70 AutoplayNoGoal"),
        new("K_Test_OwnList", "20 Null spot-kick"),
    ];

    static readonly Dictionary<PlayerMatchState, string> statusKeys = new()
    {
        [PlayerMatchState.StartingPlayer] = "K_TopForm",
        [PlayerMatchState.SubstituteEarly] = "K_Sub",
        [PlayerMatchState.SubstituteLate] = "K_Test_LateSub",
        [PlayerMatchState.NotCalled] = "K_NotPicked",
    };

    [Child("Fixture")] readonly Widget poster = null!;
    [Child("ScrollView/Input_Name")] readonly Input playerName = null!;
    [Child("ScrollView/Container_List")] readonly Widget listBox = null!;
    [Child("ScrollView/Container_List/Input_List")] readonly Input list = null!;
    [Child("Button_Play")] readonly Button play = null!;

    Choice<EquipoBase> nation = null!, club = null!;
    Choice<bool> isCup = null!, isAutomatic = null!;
    /// <summary>None stands for whoever the cup's draw brings.</summary>
    Choice<Encuentro?> fixture = null!;
    Choice<PlayerMatchState> status = null!;
    Choice<int> skill = null!, elo = null!;
    Choice<string> attack = null!, defense = null!;
    Choice<Schedule> schedule = null!;
    TrialCareer career = null!;

    /// <summary>The chosen match is the player's next. It comes with its hand-made chances, if it has any.</summary>
    public Signal<ZVEditorLauncher?> Played = new();

    /// <summary>The game swipes in the player's place.</summary>
    public bool IsAutomatic => isAutomatic.Value;

    static DataManager World => DataManager.Instance;
    static IEnumerable<Liga> Leagues => World.Competiciones.Values.OfType<Liga>();

    public void Open()
    {
        Object.Active = true;
        career.KeepGoing();
        OfferFixtures();
        play.Enabled = true;
    }

    protected override void Created()
    {
        AskForTeams();
        AskForPlayer();
        schedule = Row<Schedule>("Chances", choice => Texts.Get(choice.Key));
        schedule.Offer(schedules);
        schedule.Chosen += ShowList;
        list.Most = 400;
        list.Changed += text => play.Enabled = ChanceList.Read(text) is not null;
        play.Tapped += Play;
    }

    void AskForTeams()
    {
        nation = Row<EquipoBase>("Nation", team => team.ShownName);
        club = Row<EquipoBase>("Club", team => team.ShownName);
        isCup = Row<bool>("Competition", cup => Texts.Get(cup ? "K_Test_CupTie" : "K_League"));
        fixture = Row<Encuentro?>("Rival", Describe);
        isCup.Offer([false, true]);
        World.LoadAllCSVData();
        var nations = Leagues.Select(league => World.Equipos[league.NacionID]).Distinct();
        nation.Offer(nations.OrderBy(team => team.ShownName));
        nation.Show(World.Equipos[FirstNation]);
        nation.Chosen += OfferClubs;
        club.Chosen += Sign;
        isCup.Chosen += OfferFixtures;
        fixture.Chosen += ShowPoster;
        OfferClubs();
    }

    void AskForPlayer()
    {
        status = Row<PlayerMatchState>("Status", state => Texts.Get(statusKeys[state]));
        skill = Row<int>("Skills", points => $"{points}");
        elo = Row<int>("Elo", points => $"{points}");
        attack = Row<string>("Attack", card => Texts.Get($"K_{card}_Name"));
        defense = Row<string>("Defense", card => Texts.Get($"K_{card}_Name"));
        isAutomatic = Row<bool>("Swipes", automatic => Texts.Get(automatic ? "K_Test_ByItself" : "K_Test_ByHand"));
        isAutomatic.Offer([false, true]);
        status.Offer(statusKeys.Keys);
        skill.Offer(Enumerable.Range(4, 16).Select(step => step * 5));
        skill.Show(FirstSkill);
        elo.Offer([500, FirstElo, 1000, 1500, 2000, 2500, 3000, 3500]);
        elo.Show(FirstElo);
        attack.Offer([Tactics.Direct, Tactics.Counter, Tactics.Possession]);
        defense.Offer([Tactics.Zone, Tactics.Press, Tactics.Lockdown]);
        playerName.Text = PlayerMNG.Instance.Nombre;
    }

    Choice<T> Row<T>(string name, Func<T, string> nameOf) => new(Find<Button>($"ScrollView/Button_{name}"), nameOf);

    /// <summary>The best first. The one that is signed with plays where careers begin.</summary>
    void OfferClubs()
    {
        World.LoadAllCSVData();
        var leagues = Leagues.Where(league => league.NacionID == nation.Value.ID).OrderBy(league => league.Tier).ToList();
        club.Offer(leagues.SelectMany(ClubsByStrength));
        club.Show(World.Equipos[leagues[^1].EquiposCompeticion[0]]);
        Sign();
    }

    static IEnumerable<EquipoBase> ClubsByStrength(Liga league) =>
        league.EquiposCompeticion.Select(id => World.Equipos[id]).OrderByDescending(team => team.Fuerza);

    void Sign()
    {
        career = new(club.Value.ID);
        OfferFixtures();
    }

    void OfferFixtures()
    {
        fixture.Offer(isCup.Value ? [null] : [.. career.Fixtures]);
        ShowPoster();
    }

    static string Describe(Encuentro? match)
    {
        if (match is null) return Texts.Get("K_Test_ByDraw");
        var ground = Texts.Get(match.PlayerIsLocal() ? "K_Test_AtHome" : "K_Test_Away");
        return $"{World.Equipos[match.GetOtherTeam()].ShownName}, {ground}";
    }

    void ShowPoster()
    {
        TeamCaption.Show(poster.Find("Home"), fixture.Value?.EquipoLocalID ?? career.Club.ID);
        TeamCaption.Show(poster.Find("Away"), fixture.Value?.EquipoVisitanteID);
    }

    void ShowList()
    {
        listBox.Active = schedule.Value.List is not null;
        list.Text = schedule.Value.List ?? "";
        play.Enabled = true;
    }

    void Play()
    {
        play.Enabled = false;
        if (playerName.Text.Trim() is not "" and var name) PlayerMNG.Instance.UpdateName(name);
        if (fixture.Value is { } match) career.GoTo(match);
        else career.GoToCupTie();
        TrialCareer.SetPlayer(status.Value, skill.Value, elo.Value);
        TrialCareer.Equip(attack.Value, skill.Value / SkillForCardLevel);
        TrialCareer.Equip(defense.Value, skill.Value / SkillForCardLevel);
        Played.Raise(schedule.Value.List is null ? null : ChanceList.Read(list.Text));
    }
}
