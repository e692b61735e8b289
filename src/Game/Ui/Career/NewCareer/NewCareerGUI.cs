namespace Game.Ui.Career;

/// <summary>The new footballer chooses his first club, by continent and nation. Accepting it makes the career.</summary>
public sealed class NewCareerGUI : Component
{
    const float ChosenScale = 1.25f, SecondsBeforeCentring = 0.25f;
    /// <summary>Two flags.</summary>
    const float UnitsInWheelNotch = 624;
    const int NoPreset = -1;
    const string Container = "Panel_LoadCareer/Container_NewCareer/", Choice = Container + "Container_New_Career/";

    [Child("Panel_LoadCareer")] readonly SceneObject panel = null!;
    [Child(Choice + "Container_Continent/Label_Continent")] readonly Label continentName = null!;
    [Child(Choice + "Container_Continent/Button_Next")] readonly Button next = null!;
    [Child(Choice + "Container_Continent/Button_Prev")] readonly Button previous = null!;
    [Child(Choice + "ScrollView_Nations")] readonly Scroll nationScroll = null!;
    [Child(Choice + "ScrollView_Nations/Grid")] readonly ListView nations = null!;
    [Child(Choice + "ScrollView_Leagues")] readonly Scroll clubScroll = null!;
    [Child(Choice + "ScrollView_Leagues/Grid")] readonly Widget clubs = null!;
    [Child(Container + "Button_Accept")] readonly Button accept = null!;
    [Child(Container + "Button_Accept_Centered")] readonly Button acceptCentered = null!;
    [Child(Container + "Button_Cancel")] readonly Button cancel = null!;

    Widget? SelectedNation, SelectedTeam, initNation;
    /// <summary>From Accept until the career is there.</summary>
    Routine? creating;

    /// <summary>Set by the login of the social network.</summary>
    public static bool NewFBProfile { get; set; }

    public int Continent { get; private set; } = 6;
    /// <summary>The one whose clubs are listed.</summary>
    public int Nation { get; private set; } = ZVCharacterSelectionGUI.DefaultNation;
    public int Team { get; private set; } = ZVCharacterSelectionGUI.DefaultNation;
    public int TShirt { get; } = PlayerMNG.FirstShirtNumber;
    public string Name { get; private set; } = "NewPlayerName";

    static DataManager World => DataManager.Instance;
    static LoadingScreenHelper Overlay => LoadingScreenHelper.Instance;

    protected override void Created()
    {
        next.Tapped += NextContinentClick;
        previous.Tapped += PrevContinentClick;
        accept.Tapped += NewCareer_AcceptClick;
        acceptCentered.Tapped += NewCareer_AcceptClick;
        cancel.Tapped += NewCareer_CancelClick;
        nationScroll.UnitsInWheelNotch = UnitsInWheelNotch;
        nationScroll.CenterStarted += GridNationsOnCenter;
        nationScroll.CenterFinished += _ => GridNationsOnFinished();
        nationScroll.DragStarted += () => SoundMNG.Instance.SoundSfxSwipeNations();
    }

    public void Show()
    {
        Menu_Production_LS.Instance.HideMainNavPanel();
        SoundMNG.Instance.StopMusica();
        if (ProfileManager.Instance.Profiles.Count == 0) (cancel.Active, accept.Active, acceptCentered.Active) = (false, false, true);
        AnalyticsMNG.Instance.FtueLandmark(AnalyticsMNG.FtueStepts.Show_Club);
        Name = PlayerMNG.Instance.getName();
        Team = Nation = PlayerMNG.Instance.NacionID;
        panel.Active = true;
        ShowContinent(World.Equipos[Nation].ContinenteID, Nation);
        FillTeams(Nation);
        CallAfter(SecondsBeforeCentring, PostFillNations);
        SoundMNG.Instance.PlayBackgroundMusic(SoundMNG.BackGroundMusic.Training);
    }

    public void NextContinentClick() => StepToContinent(Continent + 1);
    public void PrevContinentClick() => StepToContinent(Continent - 1);

    void StepToContinent(int continent)
    {
        if (!ContinentSwitch.Has(continent)) return;
        ShowContinent(continent, NoPreset);
        PostFillNations();
    }

    void ShowContinent(int continent, int presetNation)
    {
        Continent = continent;
        ContinentSwitch.Show(continent, continentName, previous, next);
        FillNations(presetNation);
        ChooseTeam(null);
    }

    /// <summary>Lists the continent's nations whose first division is played.</summary>
    void FillNations(int preset)
    {
        var leagues = World.Competiciones.Values.OfType<Liga>().Where(league => league.IsLiga() && league.Division == 1
            && league.IsPlayed && league.ContinenteID == Continent);
        Enlarge(ref SelectedNation, null);
        initNation = null;
        nations.Fill(NationOrder.ByName(leagues.Select(league => World.Equipos[league.NacionID]).Distinct()), (row, nation) =>
        {
            row.Name = nation.TLA;
            row.Get<ButtonNation>().Init(this, nation.ID);
            if (preset == NoPreset || nation.ID == preset) initNation ??= row;
        });
    }

    void PostFillNations()
    {
        if (initNation.Exists()) nationScroll.CenterOn(initNation);
    }

    void FillTeams(int nation)
    {
        Nation = nation;
        ChooseTeam(null);
        clubs.Clear();
        var found = ProgressionMNG.Instance.FindStartingTeamsByNation(nation, ZVValues.MAX_INIT_TEAMS);
        if (found.Count == 0) clubs.Add("NoClubsRow").Find<Picture>("Flag").Source = $"{nation}";
        foreach (var league in found.GroupBy(pair => pair.League.ID, pair => pair.Club))
        {
            var group = clubs.Add("StartingLeague");
            group.Find<HeaderLeague>("Header").Init(league.Key);
            foreach (var club in league) group.Find<Widget>("Clubs").Add<ButtonLeague>("StartingClubRow").Init(this, club);
        }
        clubScroll.Reset();
    }

    public void GridNationsOnCenter(Widget centred)
    {
        Enlarge(ref SelectedNation, centred);
        ChooseTeam(null);
    }

    /// <summary>A list that is there already stays: he may have tapped one of its clubs while the flags still moved.</summary>
    public void GridNationsOnFinished()
    {
        if (SelectedNation.OrNone()?.Get<ButtonNation>().NationID is not { } centred) return;
        Debugger.Log("TMP", World.Equipos[centred].Nombre);
        if (centred != Nation) FillTeams(centred);
    }

    public void BtNationClick(int ID, Widget t)
    {
        FillTeams(ID);
        nationScroll.CenterOn(t);
    }

    public void OnButtonTeamClick(int ID, Widget t)
    {
        Team = ID;
        Debugger.Log("TMP", World.Equipos[ID].Nombre);
        ChooseTeam(t);
    }

    void ChooseTeam(Widget? row)
    {
        SelectedTeam.OrNone()?.Get<ButtonLeague>().UnSelected();
        Enlarge(ref SelectedTeam, row);
        row?.Get<ButtonLeague>().Selected();
        accept.Enabled = acceptCentered.Enabled = row is not null && creating is null;
    }

    static void Enlarge(ref Widget? chosen, Widget? now)
    {
        chosen.OrNone()?.Scale = Vector3.One;
        chosen = now;
        now?.Scale = new(ChosenScale);
    }

    public void NewCareer_AcceptClick()
    {
        if (creating is not null) return;
        accept.Enabled = acceptCentered.Enabled = false;
        creating = Run(CoverWhileConnected());
        ProfileManager.Instance.OnProfileLoadedCallback.Once(OnCareerCreated);
        var game = ZVGameManager.Instance;
        game.Run(game.CreateNewCareer(Name, PlayerMNG.Instance.NacionID, Team, TShirt));
        AnalyticsMNG.Instance.FtueLandmark(AnalyticsMNG.FtueStepts.Select_Club);
    }

    /// <summary>Without the account service the overlay makes way for the popup that says so, whose button tries again.</summary>
    static IEnumerator<Wait> CoverWhileConnected()
    {
        while (true)
        {
            Overlay.ShowLoading();
            yield return Wait.Until(() => ZVPopUpMNG.Instance.NoConnectionPopUp);
            Overlay.SetLoadFinished();
            yield return Wait.Until(() => !ZVPopUpMNG.Instance.NoConnectionPopUp && !Overlay.IsLoading);
        }
    }

    public void OnCareerCreated(int profileID)
    {
        creating?.Stop();
        creating = null;
        panel.Active = false;
        Overlay.SetLoadFinished();
        Menu_Production_LS.Instance.ShowNewspaperDirect();
    }

    public void NewCareer_CancelClick() => NameGen_LS.Instance.RenderPlayerName("");
}
