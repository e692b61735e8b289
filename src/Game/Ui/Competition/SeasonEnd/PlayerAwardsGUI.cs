using static Game.Career.Competitions.CustomTypes.PlayerAward;

namespace Game.Ui.Competition;

/// <summary>The last page of a season: it hands out the five awards, then asks whether the player wants to hear other clubs.</summary>
public sealed class PlayerAwardsGUI : Component
{
    const string Page = "Panel_EndCompeSeason/Container_PlayerAwardSeason";
    const float SecondsBetweenTrophies = 0.6f;

    static readonly PlayerAward[] orderOfShow = [POTY_Club, POTY_National, POTY_Young, POTY_League, POTY_World];
    static readonly PlayerAward[] orderOfTaps = [POTY_Club, POTY_Young, POTY_League, POTY_World, POTY_National];

    [Child(Page)] readonly Widget page = null!;
    [Child(Page + "/Grid_Awards")] readonly Widget slots = null!;
    [Child(Page + "/Button_Continue")] readonly Button goOn = null!;

    /// <summary>For each award the card that is shown: the lit or the dark one.</summary>
    readonly Dictionary<PlayerAward, Widget> cards = [];
    List<PlayerAward> won = [];
    bool canContinue;

    static DataManager World => DataManager.Instance;
    static int Season => CompetitionManager.Instance.TemporadaActual.AñoActual;

    static string NameOf(PlayerAward award) => award == POTY_National ? "POTY_NationalTeam" : $"{award}";
    static Tween TrophyOf(Widget card) => card.Find("Container_Trophy").Get<Tween>();

    protected override void Created() => goOn.Tapped += OnButtonContinue;

    public void Show()
    {
        ProgressionMNG.Instance.CalculatePlayerAwards();
        GrabReferences();
        ProgressionMNG.Instance.NameSquad();
        ShowAwards();
        page.Active = true;
        canContinue = false;
        Run(TapListener());
    }

    public void GrabReferences()
    {
        won = World.PlayerAwards.GetValueOrDefault(Season, []);
        foreach (var award in orderOfShow)
        {
            var slot = slots.Find($"Container_{NameOf(award)}");
            foreach (var card in slot.Children) card.Active = false;
            cards[award] = slot.Find<Widget>(won.Contains(award) ? "Container_Award" : "Container_Award_Off");
        }
    }

    public void ShowAwards()
    {
        foreach (var (i, award) in orderOfShow.Index())
        {
            var card = cards[award];
            card.Find<Label>("Label_Award").Key = $"K_{NameOf(award)}";
            (card.Find<Label>("Label_Txt_01").Key, card.Find<Label>("Label_Txt_02").Text) = GivenIn(award);
            ResetAwardAnimation(card);
            card.Active = true;
            if (!won.Contains(award)) continue;
            CallAfter(i * SecondsBetweenTrophies, PlaySoundTrophy);
            TrophyOf(card).Finished.Once(card.Find<Sparks>("Sparks").Play);
        }
    }

    /// <summary>
    /// The club, country or league in which an award is given. The league is looked up, as the season may have ended with a cup.
    /// </summary>
    static (string CaptionKey, string Name) GivenIn(PlayerAward award) => award switch
    {
        POTY_National => ("K_NationalTeam", World.Equipos[PlayerMNG.Instance.NacionID].ShownName),
        POTY_Young or POTY_League => ("K_10", OwnLeague?.StageAndCountry ?? ""),
        _ => ("K_Club", World.Equipos[PlayerMNG.Instance.EquipoID].ShownName),
    };

    static Liga? OwnLeague => World.Competiciones.Values.OfType<Liga>().FirstOrDefault(league => league.IsOfPlayer);

    public static void ResetAwardAnimation(Widget container)
    {
        container.Get<Tween>().Restart();
        TrophyOf(container).Restart();
    }

    public static void FinishAwardAnimation(Widget container)
    {
        container.Get<Tween>().Finish();
        TrophyOf(container).Finish();
    }

    public void FillAwardsInstant()
    {
        foreach (var card in cards.Values) FinishAwardAnimation(card);
    }

    public void AllowContinue() => canContinue = true;
    public void PlaySoundTrophy() => SoundMNG.Instance.SoundPOTYTrophy();

    IEnumerator<Wait> TapListener()
    {
        while (!canContinue)
        {
            yield return Wait.NextFrame;
            if (!UtilsGUI.IsWavedAway) continue;
            var moving = orderOfTaps.Select(award => cards[award]).FirstOrDefault(card => TrophyOf(card).IsPlaying);
            if (moving is null) AllowContinue();
            else FinishAwardAnimation(moving);
        }
    }

    public void OnButtonContinue()
    {
        if (!canContinue)
        {
            FillAwardsInstant();
            AllowContinue();
            goOn.Renew();
            return;
        }
        page.Active = false;
        ProgressionMNG.Instance.AskAboutTransfer(halfseason: false, OnTransferPopUpButton,
            onHeardOfNone: _ => OnTransferPopUpButton(PopUpButtons.BT_CANCEL));
    }

    public void OnTransferPopUpButton(PopUpButtons bt)
    {
        if (bt is not (PopUpButtons.BT_OK or PopUpButtons.BT_CANCEL)) return;
        ZVPopUpMNG.Instance.DismissPopUp();
        if (bt == PopUpButtons.BT_OK)
        {
            Menu_Production_LS.Instance.ShowTransferGUI(false);
            return;
        }
        SeasonChange.Cover();
        CallAfter(SeasonChange.SecondsToCover, FlowStartNextSeason);
    }

    public void FlowStartNextSeason() => SeasonChange.GoOnAtSameClub();

    public void OnEndCarrierPopUpButton(PopUpButtons bt)
    {
        if (bt != PopUpButtons.BT_OK) return;
        World.Clear();
        World.LoadAllCSVData();
        ZVPopUpMNG.Instance.DismissPopUp();
    }
}
