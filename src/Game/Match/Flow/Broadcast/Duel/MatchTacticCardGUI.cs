namespace Game.Match.Flow;

/// <summary>Shows a duel of tactic cards over the start of a play: the match slows, both values count up, one
/// card wins, and the panel goes.</summary>
public sealed class MatchTacticCardGUI : Component
{
    /// <summary>Real seconds: the show keeps its pace while the match crawls.</summary>
    const float SecondsBeforePanel = 0.33f, ReadingSeconds = 2.2f, SecondsForBonus = 0.2f, SlowingSeconds = 0.25f, ResultSeconds = 1;
    const float CrawlingPace = 0.08f;
    /// <summary>The panel's opacity while the player swipes without waiting for it to go.</summary>
    const float AlphaOverSwipe = 0.15f;
    const string User = "Panel_Match/User_Card", Enemy = "Panel_Match/Enemy_Card", Result = "Panel_Match/Result";

    [Child("Panel_Match")] readonly Widget panelMatch = null!;
    [Child(User + "/Place_Holder_User_Card/Card")] readonly InventoryCardConfigurer playerCard = null!;
    [Child(Enemy + "/Place_Holder_Enemy_Card/Card")] readonly InventoryCardConfigurer enemyCard = null!;
    [Child(User + "/Overall/Label_Value")] readonly LabelLerper playerOverallLabel = null!;
    [Child(Enemy + "/Overall/Label_Value")] readonly LabelLerper enemyOverallLabel = null!;
    [Child(Enemy + "/Label_Owner")] readonly Label rivalName = null!;
    [Child(User + "/Winner_Frame")] readonly Widget playerWinnerFrame = null!;
    [Child(Enemy + "/Winner_Frame")] readonly Widget rivalWinnerFrame = null!;
    [Child(User + "/Tactic_Card_Attack_Empty")] readonly Widget AttackEmpty = null!;
    [Child(Enemy + "/Tactic_Card_Defense_Empty")] readonly Widget DefenseEmpty = null!;
    [Child("Panel_Match/Bonuses")] readonly Widget bonusPlaceHolders = null!;
    [Child(Result)] readonly Widget result = null!;
    [Child(Result + "/Label_K_Success")] readonly Label success = null!;
    [Child(Result + "/Label_K_Failed")] readonly Label fail = null!;
    [Child(Result + "/Success_Particles")] readonly Sparks successParticles = null!;

    TacticDuel duel = null!;
    float lerperDelay = ReadingSeconds;
    int bonusCount;

    public Template BootsBonus { get; set; } = null!;
    public Template TrainerBonus { get; set; } = null!;
    public Template TacticBonus { get; set; } = null!;

    public void Configure(bool playerAttacks)
    {
        duel = new(playerAttacks);
        rivalName.Text = MatchINFO.IsPlayerLocal ? MatchINFO.AwayTeamName : MatchINFO.HomeTeamName;
        ShowCard(duel.PlayerCard, playerCard, AttackEmpty);
        ShowCard(duel.RivalCard, enemyCard, DefenseEmpty);
        PrepareCount(playerOverallLabel, duel.playerOverall, duel.PlayerTotal);
        PrepareCount(enemyOverallLabel, duel.rivalOverall, duel.RivalTotal);
        ShowBonuses();
    }

    static void ShowCard(CardBase? card, InventoryCardConfigurer face, Widget empty)
    {
        face.Object.Active = card is not null;
        empty.Active = card is null;
        if (card is not null) face.SetMatchConfig(card);
    }

    static void PrepareCount(LabelLerper counter, int overall, float total)
    {
        counter.From = overall;
        counter.To = total;
        counter.format = "0";
        counter.ForceValue(overall);
    }

    void ShowBonuses()
    {
        var deck = InventoryManager.Instance;
        if (duel.BootsBonus > 0) AddBonus(BootsBonus).Init(duel.BootsBonus, deck.EquippedBoots!.CardRarity, "");
        if (duel.TrainerBonus > 0)
        {
            AddBonus(TrainerBonus).Init(duel.TrainerBonus, deck.EquippedTrainer!.CardRarity, "");
            lerperDelay += SecondsForBonus;
        }
        if (duel.playerTacticBonus != 1)
        {
            AddBonus(TacticBonus).Init(duel.playerTacticBonus, CardRarity.Epic, IconOf(MatchINFO.RivalDefenseTacticID));
            lerperDelay += SecondsForBonus;
        }
    }

    TacticBonusGUI AddBonus(Template kind)
    {
        var place = bonusPlaceHolders.Children[bonusCount++];
        bonusPlaceHolders.Active = place.Active = true;
        return place.Add(kind).Get<TacticBonusGUI>();
    }

    static string IconOf(string defense) => defense switch
    {
        Tactics.Zone => "Icon_Tactic_Defense_01",
        Tactics.Press => "Icon_Tactic_Defense_02",
        _ => "Icon_Tactic_Defense_03",
    };

    public void Show() => Run(Perform());

    IEnumerator<Wait> Perform()
    {
        yield return Wait.RealSeconds(SecondsBeforePanel);
        panelMatch.Active = true;
        yield return Wait.RealSeconds(lerperDelay / 2);
        TimeScaleHelper.Instance.Slomo(CrawlingPace, SlowingSeconds);
        yield return Wait.RealSeconds(lerperDelay / 2);

        enemyOverallLabel.Duration = playerOverallLabel.Duration;
        playerOverallLabel.Play();
        enemyOverallLabel.Play();
        yield return Wait.RealSeconds(playerOverallLabel.Duration);

        Winner();
        TimeScaleHelper.Instance.Slomo(1, ResultSeconds);
        yield return Wait.RealSeconds(ResultSeconds);
        Hide();
    }

    /// <summary>The panel hides the goal, so it gives way as soon as a finger is on the ball.</summary>
    protected override void Frame()
    {
        if (BallController.Instance is { IsAwaitingSwipe: true, BallSwipe.ShootEnabled: true }) panelMatch.Alpha = AlphaOverSwipe;
    }

    public void Winner()
    {
        result.Active = true;
        success.Active = playerWinnerFrame.Active = duel.playerWins;
        fail.Active = rivalWinnerFrame.Active = !duel.playerWins;
        if (duel.playerWins) successParticles.Play();
    }

    public void Hide() => Object.Destroy();
}
