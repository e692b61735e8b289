namespace Game.Ui.Competition;

/// <summary>The second page before a match: the stadium on the map, the two footballers, and the button that starts it.</summary>
public sealed class PreMatchMapGUI : Component
{
    const string Page = "Panel_PreMatch/Container_Pre_Map", Controls = Page + "/Container_Activate";
    const float SecondsUntilMatch = 2, MostLongitude = 180, MostLatitude = 80, MapWidth = 4084, MapHeight = 3086;
    /// <summary>The kits for each press of their key. Every press changes his own, and every second one the opponents', too.</summary>
    static readonly int[] kitsAtHome = [0, 3, 1, 2], kitsAway = [0, 1, 3, 2];

    /// <summary>The pictures of the five moods, the worst first.</summary>
    public List<string> emojiList = [];

    [Child("Panel_PreMatch")] readonly Widget m_panelPreMatch = null!;
    [Child("Panel_PreMatch/Container_Pre_Clasification/Button_Continue")] readonly Widget m_continueButton = null!;
    [Child(Page + "/Container_Map/MapScroll")] readonly MapView m_scrollMap = null!;
    [Child(Page + "/Container_Map/MapScroll/Map_Final/Container_Pointer")] readonly Widget point = null!;
    [Child(Page + "/Container_Jugadores/Player3D_Position_Left")] readonly Widget m_playerLeftPos = null!;
    [Child(Page + "/Container_Jugadores/Player3D_Position_Right")] readonly Widget m_playerRightPos = null!;
    [Child(Controls)] readonly Widget m_containerActivate = null!;
    [Child(Controls + "/Button_Play")] readonly Button BasePlay = null!;
    [Child(Controls + "/Button_Boots")] readonly Button boots = null!;
    [Child(Controls + "/Button_Boots/Item")] readonly Picture wornBoots = null!;
    [Child(Controls + "/Button_ChangeKit")] readonly Button changeKit = null!;
    [Child(Controls + "/Button_ChangeKit/Sprite_Tshirt")] readonly Picture kit = null!;
    [Child(Controls + "/Container_Message")] readonly Widget warning = null!;
    [Child(Controls + "/Container_Prematch/Container_Data_Player_Left")] readonly Widget m_containerBaseLeft = null!;
    [Child(Controls + "/Container_Prematch/Container_Data_Player_Right")] readonly Widget m_containerBaseRight = null!;
    [Child(Controls + "/Container_Prematch/Container_Data_Player_Left/Resume_Skill/Icon_Moral")] readonly Picture m_iconEmojiLeft = null!;
    [Child(Controls + "/Container_Prematch/Container_Data_Player_Right/Resume_Skill/Icon_Moral")] readonly Picture m_iconEmojiRight = null!;
    [Child(Controls + "/Container_Prematch/Panel_Info_Teams")] readonly TeamSkillsPanel m_panelInfoTeams = null!;
    [Child(Controls + "/Container_Prematch/Button_Info_Teams")] readonly Button m_buttonInfoTeams = null!;
    [Child(Controls + "/Container_Prematch/Container_Match_Deck")] readonly Widget deck = null!;
    [Child(Controls + "/Container_Prematch/Container_Match_Deck/Button_Close")] readonly Button closeDeck = null!;

    SceneObject? m_player1, m_player2;
    bool m_playerIsLocal, m_waitingForEnergy;

    static ContainerHomeGUI Home => ContainerHomeGUI.Instance;

    protected override void Created()
    {
        BasePlay.Tapped += OnButtonPlay;
        changeKit.Tapped += OnChangeEquipacionClick;
        m_buttonInfoTeams.Tapped += OnButtonTeamInfo;
        boots.Tapped += ShowDeck;
        closeDeck.Tapped += deck.Leave;
        InventoryManager.Instance.OnEquipmentChangedCallback += FollowPlayer;
        SkillsMNG.Instance.OnHabilitiesUpdatedCallback += FollowPlayer;
    }

    public void ShowContainer()
    {
        m_containerActivate.Active = true;
        deck.Active = false;
    }

    public void SetLocation()
    {
        var season = CompetitionManager.Instance.TemporadaActual;
        var (fixture, competition) = ChallengeInfoState.IsBeforeChallengeMatch
            ? (ChallengeMNG.Instance.ChallengeInfoState.MatchData, null)
            : (season.NextFixtureOrNone, season.NextCompetitionOrNone);
        if (fixture is null) return;
        MatchINFO.CurrentCompetition = competition;
        MatchINFO.Encuentro = fixture;
        MaterialsMNG.Instance.SetEquipaciones(fixture);

        var home = Fallbacks.TeamOrPlaceholder(fixture.EquipoLocalID);
        CoordinatesToPixels.Setup(-MostLongitude, MostLongitude, -MostLatitude, MostLatitude, MapWidth, MapHeight);
        point.LocalPosition = new(CoordinatesToPixels.MapProject((float)home.EstadioLatitud, (float)home.EstadioLongitud), 0);
        SetDataMatch(fixture.PlayerIsLocal());
    }

    public void SetDataMatch(bool? playerlocal = null)
    {
        m_playerIsLocal = playerlocal ?? m_playerIsLocal;
        var (ownMood, rivalMood) = m_playerIsLocal ? (m_iconEmojiLeft, m_iconEmojiRight) : (m_iconEmojiRight, m_iconEmojiLeft);
        ownMood.Source = emojiList[MoralMNG.Instance.GetPlayerMoralState()];
        rivalMood.Source = emojiList[MoralMNG.Instance.GetRivalMoralState()];
        var (own, rival) = m_playerIsLocal ? (m_containerBaseLeft, m_containerBaseRight) : (m_containerBaseRight, m_containerBaseLeft);
        TeamSkillsPanel.ColorizeCircleProgressBars(own, rival);
        m_panelInfoTeams.FillTeamsSkillsAndStars(m_playerIsLocal);
        var kits = MaterialsMNG.Instance;
        kit.Material = m_playerIsLocal ? kits.matTShirtSpriteHome : kits.matTShirtSpriteAway;
        kit.Source = kits.GetSpriteTShirt(kits.FriendClothesType);
        var isGuided = TutorialManager.Instance.PlayingTutorial;
        boots.Active = !isGuided;
        if (InventoryManager.Instance.EquippedBoots is { } worn) wornBoots.Source = worn.Art;
        warning.Active = !isGuided && SkillsMNG.Instance.IsOutclassedBy(MatchINFO.RivalELOSkills);
    }

    public void CenterOnLocation() => m_scrollMap.CenterOn(point, smooth: false);

    public void SetAvatars()
    {
        if (MatchINFO.Encuentro is not { } fixture) return;
        SetCustomPlayers(fixture);
        SetPlayerBoots();
        SetEnemyBoots();
    }

    void SetCustomPlayers(Encuentro fixture)
    {
        DeleteCustomPlayers();
        m_playerLeftPos.Active = m_playerRightPos.Active = true;
        var rival = Fallbacks.TeamOrPlaceholder(fixture.GetOtherTeam());
        var (own, other) = m_playerIsLocal ? (m_playerLeftPos, m_playerRightPos) : (m_playerRightPos, m_playerLeftPos);
        var idle = Dice.ForShow.Whole(0, Avatar3DMNG.IdleVariants);
        m_player1 = Avatar3DMNG.Instance.PlaceVuruduAvatarPrematch(own, rival, isOpponent: false, idle);
        m_player2 = Avatar3DMNG.Instance.PlaceVuruduAvatarPrematch(other, rival, isOpponent: true, (idle + 1) % Avatar3DMNG.IdleVariants);
    }

    void SetPlayerBoots() => Avatar3DMNG.SetBoots(m_player1!, MaterialsMNG.Instance.GetPlayerBoots());
    void SetEnemyBoots() => Avatar3DMNG.SetBoots(m_player2!, MaterialConfigurer.Instance.GetRandomBootsMaterial());

    public void DeleteCustomPlayers()
    {
        m_player1.OrNone()?.Destroy();
        m_player2.OrNone()?.Destroy();
        m_player1 = m_player2 = null;
    }

    public void ReferenciasEstoyConvocado()
    {
        var status = PlayerMNG.Instance.CheckStatusConvocado();
        ColorByCallUp(BasePlay, status);
        ColorByCallUp(m_continueButton, status);
    }

    public static void ColorByCallUp(SceneObject button, int status) =>
        ChangeBaseColorReferences(button, status == CallUp.Starter, status == CallUp.Substitute, status == CallUp.Out);

    public static void ChangeBaseColorReferences(SceneObject button, bool activeGreen, bool activeOrange, bool activeRed)
    {
        button.Find("Base_Green").Active = activeGreen;
        button.Find("Base_Orange").Active = activeOrange;
        button.Find("Base_Red").Active = activeRed;
    }

    public void OnButtonTeamInfo() => m_panelInfoTeams.ShowTeamSkills();

    /// <summary>Changes the kits of the fixture on this page, which in a challenge is not the season's next.</summary>
    public void OnChangeEquipacionClick()
    {
        var kits = MaterialsMNG.Instance;
        var cases = m_playerIsLocal ? kitsAtHome : kitsAway;
        kits.ChangeEquipacion(cases[kits.GetCasesChangeEquipacion()], IsNextMatch: !ChallengeInfoState.IsBeforeChallengeMatch);
    }

    public void OnButtonPlay()
    {
        if (m_waitingForEnergy) return;
        LockScreenHelper.LockScreen();
        m_waitingForEnergy = true;
        // With the energy that is left, Home would leave him out of the match that he has just paid for.
        Home.UnSubscribeFromOnEnergyData();
        PlayerMNG.Instance.UpdateEnergyPieces(-ZVValues.ENERGY_CONSUMPTION_PER_MATCH);
        ZVAds.Instance.ChacheInterstial();
        AnalyticsMNG.Instance.SpendVirtualCurrency(AnalyticsMNG.VirtualCurrency.Energy, 1, AnalyticsMNG.ItemNames.PlayMatch, "");
        Run(StartMatch());
    }

    IEnumerator<Wait> StartMatch()
    {
        yield return Wait.RealSeconds(SecondsUntilMatch);
        try
        {
            ZVGameManager.Instance.StartMatch();
            Run(HideBehindOverlay());
        }
        catch
        {
            // The menu stays, so Play must work again and Home must follow the data.
            m_waitingForEnergy = false;
            Home.FollowData();
            throw;
        }
        finally { LockScreenHelper.UnlockScreen(); }
    }

    IEnumerator<Wait> HideBehindOverlay()
    {
        yield return Wait.Until(() => LoadingScreenHelper.Instance.IsCovered);
        m_panelPreMatch.Active = false;
        m_waitingForEnergy = false;
    }

    void ShowDeck() => deck.Active = true;

    /// <summary>While this page is open, he can change or upgrade a card, and a training may end.</summary>
    void FollowPlayer()
    {
        if (!m_containerActivate.IsShown) return;
        SetDataMatch();
        if (m_player1.Exists()) SetPlayerBoots();
    }
}
