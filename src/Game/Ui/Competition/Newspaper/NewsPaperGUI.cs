using static Game.Career.Messages.MSG_NewsTypes;

namespace Game.Ui.Competition;

/// <summary>The paper of the morning after: one story, one other result and the date. It also announces a new career or contract.</summary>
public sealed class NewsPaperGUI : Component
{
    public const string URL_NEWS = "Newspaper_Club", URL_QUORE = "Base_01", URL_GIRL = URL_QUORE;
    const string Page = "Panel_PostMatch/Container_Post_Newspaper", Sheet = "Container_Newspaper/Newspaper";
    const float SecondsAfterMatch = 0.3f, SecondsAfterSigning = 1.3f;
    const int FirstShareReward = 50, SharesInSalary = 3;

    public sealed class NewsPaperFooter
    {
        [Child("Label_Footer_02")] public readonly Label lbTop = null!;
        [Child("Label_Footer_Team_01")] public readonly Label lbTeamLocal = null!;
        [Child("Label_Footer_Result")] public readonly Label lbResult = null!;
        [Child("Label_Footer_Team_02")] public readonly Label lbTeamVisitor = null!;
    }

    public static int shareReward = FirstShareReward;
    static string CurrentTitleNewspaper = "", CurrentContentNewspaper = "";

    public Template newspaperPrefab = null!;

    [Child(".")] readonly PostMatchGUI postMatch = null!;
    [Child(".")] readonly HeaderMatchGUI header = null!;
    [Child("Panel_PostMatch/Container_Post_Earnings")] readonly Widget earnings = null!;
    [Child(Page)] readonly Widget containerspaper = null!;
    [Child(Page + "/Container_Newspaper")] readonly Widget paper = null!;
    [Child(Page + "/Button_Continue")] readonly Button goOn = null!;
    [Child(Page + "/Button_ConnectFacebook_Reward")] readonly Button m_facebookButton = null!;
    [Child(Page + "/Button_ConnectFacebook_Reward/Label_Share_Num")] readonly Label shareLabel = null!;

    readonly NewsPaperFooter footer = new();
    List<NewspaperContainerCNEWS> m_containersNews = [];
    MessageNewspaper? msg;
    Encuentro? ranMatch;
    bool messageAffectsRelations, isOpen;

    static Menu_Production_LS Hub => Menu_Production_LS.Instance;
    static TutorialManager Tutorial => TutorialManager.Instance;
    /// <summary>
    /// Asks for the tutorial too, because the switch that skips its first match is still on when the paper tells of a transfer.
    /// </summary>
    static bool IsFirstEdition => Tutorial.PlayingTutorial
        && (TutorialManager.IsInSkipTutorialInFirstTutorialMatch() || Tutorial.CurrentStep < TutorialSteps.FirstMatch);

    public static string GetPostTitle() => CurrentTitleNewspaper;
    public static string GetPostContent() => CurrentContentNewspaper;

    /// <summary>The picture that goes with a shared story: gossip has its own.</summary>
    public static string GetImg() => $"{MessagesMNG.LastMessage()?.Type}".StartsWith("QUORE_") ? URL_QUORE : URL_NEWS;

    protected override void Created()
    {
        goOn.Tapped += OnButtonNewspaperContinue;
        m_facebookButton.Tapped += () => OnButtonShareFB(DisableShareButton);
    }

    /// <summary>The earnings page's button, which opens the paper once the coins are counted.</summary>
    public void ShowNewspaper()
    {
        FX.Clear();
        EnableShareButton();
        if (!PostMatchGUI.wantToContinue)
        {
            postMatch.ShowEarningValuesWithNoWait();
            postMatch.SetEnergyValuesWithNoWait();
            // A press during the count-up only completes the page.
            if (!PostMatchGUI.earningsAnimationFinished) return;
        }
        if (PostMatchGUI.energyPiecesUpdater is { } energy) GUIUpdatersMNG.Instance.Unsuscribe(energy);
        PostMatchGUI.wantToContinue = false;
        GrabReferences();
        SetMessage();
        Hub.OnShowNewpaper();
        Open(SecondsAfterMatch);
    }

    public void ShowNewspaperDirect()
    {
        GrabReferences();
        EnableShareButton();
        if (IsFirstEdition)
        {
            SetTutorialMessage();
            Scenes.Root.FindOrNone("/Menu_ROOT/UI Root/LoadCareerGUI/Panel_LoadCareer")?.Active = false;
        }
        else SetMessage();
        if (msg!.Type != NEWS_EMPTY) Hub.HideMainNavPanel();
        Open(SecondsAfterSigning);
    }

    void Open(float secondsUntilItDrops)
    {
        header.ShowHeader(false);
        earnings.Active = false;
        isOpen = true;
        if (msg!.Type == NEWS_EMPTY)
        {
            OnButtonNewspaperContinue();
            return;
        }
        SoundMNG.Instance.PlayBackgroundMusic(SoundMNG.BackGroundMusic.Newspaper);
        paper.Active = goOn.Enabled = false;
        containerspaper.Active = true;
        CallAfter(secondsUntilItDrops, PlayNewspaper);
    }

    void PlayNewspaper()
    {
        SoundMNG.Instance.SoundSfxNewspaperDrop();
        paper.Active = goOn.Enabled = true;
    }

    void GrabReferences()
    {
        paper.FindOrNone("Newspaper")?.DestroyNow();
        paper.Add(newspaperPrefab).Name = "Newspaper";
        m_containersNews = NewspaperContainerCNEWS.AllOf(containerspaper);
        containerspaper.Find($"{Sheet}/Container_Footer").Bind(footer);
    }

    void SetMessage()
    {
        msg = MessagesMNG.Instance.NewsPaper_GenerateMessages();
        Debugger.Log("MESSAGES", $"{msg.Type}");
        if (msg.Type != NEWS_TRANSFERRED) UpdateRanMatch(MatchINFO.CurrentCompetition);
        if (msg.Type != NEWS_EMPTY) SetMessage_2(msg);
        SetCalendar();
        messageAffectsRelations = msg.relationships.Count > 0;
    }

    void SetTutorialMessage()
    {
        msg = MessagesMNG.Instance.NewsPaper_GenerateMessages();
        AnalyticsMNG.Instance.FtueLandmark(AnalyticsMNG.FtueStepts.NewsPapper_YoungPromese);
        if (msg.Type is NEWS_TUTORIALFIRSTNEWS or NEWS_TUTORIALWELCOME)
        {
            DisableShareButton();
            SetMessage_2(msg);
        }
        else Debugger.LogError("MESSAGES", "The tutorial message type don't have a newspaper container related.");
        SetCalendar();
    }

    void UpdateRanMatch(CompeticionBase? competition)
    {
        if (competition is null || ProgressionMNG.Instance.IsEndSeason || ProgressionMNG.Instance.NewTeam) return;
        ranMatch = OtherResult.Of(competition);
    }

    /// <summary>Sets the story in the container of its kind, with the other result at the foot.</summary>
    void SetMessage_2(MessageNewspaper news)
    {
        SetMessageFooter(news.Type);
        if (m_containersNews.Find(container => container.IsContainerMessageType(news.Type)) is not { } fitting) return;
        fitting.SetActive(true);
        fitting.SetContainerWithMessage(news);
        EndCompetitionFacebookData.Img = GetImg();
        EndCompetitionFacebookData.Title = CurrentTitleNewspaper = news.Title;
        EndCompetitionFacebookData.Content = CurrentContentNewspaper = news.Text;
    }

    void SetMessageFooter(MSG_NewsTypes type)
    {
        string[] parts = ranMatch is { } match
            ? [NameOf(match.EquipoLocalID), $"{match.GolesLocal} - {match.GolesVisitante}", NameOf(match.EquipoVisitanteID)]
            : [];
        var isOneLine = parts is [] || type is NEWS_DEBUT or NEWS_TRANSFERRED or NEWS_TUTORIALFIRSTNEWS or NEWS_TUTORIALWELCOME;
        footer.lbTop.Active = isOneLine;
        footer.lbTeamLocal.Active = footer.lbResult.Active = footer.lbTeamVisitor.Active = !isOneLine;
        if (isOneLine) footer.lbTop.Text = type == NEWS_TRANSFERRED ? Texts.Get("K_NewsTransferFooter") : string.Join("  ", parts);
        else (footer.lbTeamLocal.Text, footer.lbResult.Text, footer.lbTeamVisitor.Text) = (parts[0], parts[1], parts[2]);

        static string NameOf(int team) => DataManager.Instance.Equipos[team].ShownName;
    }

    void SetCalendar()
    {
        var seasons = CompetitionManager.Instance;
        var season = seasons.TemporadaOrNone;
        var date = containerspaper.Find<Label>($"{Sheet}/Container_Header/Label_Date");
        date.Text = $"{CompetitionTexts.Week(season?.WeekOfLastMatch ?? 1)} - {seasons.BaseYear + (season?.AñoActual ?? 1)}";
    }

    internal static int RewardFor(int salary) => Math.Max(ShopMNG.Instance.CoinsScale, salary / SharesInSalary);

    public void EnableShareButton()
    {
        shareReward = RewardFor(ProgressionMNG.Instance.Contract.CurrentSalary);
        shareLabel.Text = $"+{shareReward}";
        m_facebookButton.Active = FacebookMNG.IsAvailable;
    }

    /// <summary>A share may end when the paper has long gone.</summary>
    public void DisableShareButton() => m_facebookButton.OrNone()?.Active = false;

    public void OnButtonShareFB(Action onShareFinished) => FacebookMNG.ShareFBNewspaper(onShareFinished);

    public void CallSponsors() => PatrocinadoresMNG.Instance.CheckSponsors();

    public static bool compareIDs(int a, int b) => a == b;

    public void OnButtonNewspaperContinue()
    {
        if (!isOpen) return;
        isOpen = false;
        CloseNewspaper();
        if (Tutorial.PlayingTutorial && Tutorial.CurrentStep <= TutorialSteps.SelectTeam)
        {
            Hub.ShowMainNavPanel();
            Tutorial.StartFirstMatchTutorial();
        }
        else if (!PostMatchGUI.ShowEndedCompetition()) GoHome();
    }

    void GoHome()
    {
        Hub.ShowMainNavPanel();
        if (ChallengeMNG.InstanceOrNone is { Active: true } events) events.ChallengeInfoState.InitializeChallengeCallback.Raise();
        CompetitionManager.Instance.InitCurrentTemporadaGUI();
        if (messageAffectsRelations) RelacionesMNG.Instance.UpdateRelationsByMatchFixing(msg!.relationships);
        messageAffectsRelations = false;
    }

    /// <summary>The routine runs on the hub, which destroys this screen as soon as the boxes have been read again.</summary>
    public void CloseNewspaper()
    {
        if (!Hub.AllFetched) LoadingScreen.ShowLS();
        Hub.Run(CloseWhenFetched());
    }

    IEnumerator<Wait> CloseWhenFetched()
    {
        while (!Hub.AllFetched) yield return Wait.NextFrame;
        LoadingScreen.HideLS();
        containerspaper.OrNone()?.Active = false;
        if (ZVGameManager.Instance.LastMatchSkipped) Hub.Skip();
    }

    [OnRestart]
    static void Reset() => (shareReward, CurrentTitleNewspaper, CurrentContentNewspaper) = (FirstShareReward, "", "");
}
