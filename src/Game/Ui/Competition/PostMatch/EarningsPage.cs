namespace Game.Ui.Competition;

/// <summary>Counts up the match's coins with the agent's share beside them. It also shows ELO and energy.</summary>
public sealed class EarningsPage : Component
{
    const string Salary = "Data_Earnings/Base_Row_Salary/", Goals = "Data_Earnings/Base_Row_Goals/";
    const string Assists = "Data_Earnings/Base_Row_Assits/", Sponsors = "Data_Earnings/Base_Row_Sponsors/";
    const string Total = "Data_Earnings/Base_Row_Total_Coins", Energy = "Data_Energy/Base_Row_Total_Energy";
    const string WithAgentColor = "#2E3342FF", NoAgentColor = "#E7B0B0FF";
    const float SecondsToCountRow = 0.4f, SecondsToCount = 0.5f, EnergyScale = 0.6f;
    const int minCoinEffect = 8, maxCoinEffect = 15, highCoinValue = 50;

    sealed record Amount(LabelLerper Label, int Coins);

    [Child(Goals + "Label_Caption")] readonly Label m_labelGoals = null!;
    [Child(Assists + "Label_Caption")] readonly Label m_labelAssists = null!;
    [Child(Sponsors + "Label_Caption")] readonly Label m_labelSponsors = null!;
    [Child("Data_Energy/Base_Row_DaysOff/Label_Caption")] readonly Label m_daysOff = null!;
    [Child("Data_Energy/Base_Row_Properties/Label_Caption")] readonly Label m_properties = null!;
    [Child(Salary + "Label_Amount")] readonly LabelLerper Label_Salary = null!;
    [Child(Goals + "Label_Amount")] readonly LabelLerper Label_GoalEarn = null!;
    [Child(Assists + "Label_Amount")] readonly LabelLerper Label_AssistEarn = null!;
    [Child(Sponsors + "Label_Amount")] readonly LabelLerper Label_SponsorEarn = null!;
    [Child(Salary + "Label_Agent")] readonly LabelLerper Label_aSalary = null!;
    [Child(Goals + "Label_Agent")] readonly LabelLerper Label_aGoalEarn = null!;
    [Child(Assists + "Label_Agent")] readonly LabelLerper Label_aAssistEarn = null!;
    [Child(Sponsors + "Label_Agent")] readonly LabelLerper Label_aSponsorEarn = null!;
    [Child(Total + "/Label_Amount")] readonly LabelLerper Label_TotalCoins = null!;
    [Child(Total + "/Label_Amount/Icon_Coin")] readonly Widget totalCoins = null!;
    [Child("Data_Elo")] readonly Widget elo = null!;
    [Child("Data_Elo/Label_Elo_Value")] readonly Label Label_EloEarn = null!;
    [Child("Data_Elo/Label_Total_Elo_Num")] readonly LabelLerper Label_EloTotal = null!;
    [Child("Data_Energy/Base_Row_TrainerEnergy/Label_RecoveryNGR/Icon")] readonly Widget energyFXOrigin = null!;
    [Child(Energy + "/Progress_Bar_Energy_Heart_01/Container_Life/Container_Pieces")] readonly Widget hearts = null!;
    [Child(Energy)] public readonly EnergyPiecesUpdater EnergyBar = null!;
    [Child("Button_VideoReward")] public readonly EnergyVideoButton Video = null!;

    int TotalEnergyPostMatch;

    static PlayerMNG Player => PlayerMNG.Instance;

    public void Open()
    {
        GUIUpdatersMNG.Instance.OnPostMatchEarnings();
        TotalEnergyPostMatch = Math.Min(Player.getEnergyPieces(), Player.getMaxEnergyPieces());
        Object.Active = true;
        // The guide's matches are not rated.
        elo.Active = !TutorialManager.Instance.IsBeforeGoodbye;
        Video.RewardedVideoInit();
        GUIUpdatersMNG.Instance.Suscribe(EnergyBar);
        Run(SetEarningValues());
    }

    IEnumerator<Wait> SetEarningValues()
    {
        PostMatchGUI.earningsAnimationFinished = false;
        ShowCaptions();
        Label_EloTotal.ShowAtOnce(Player.Elo - Player.EloDelta, "0");
        Label_TotalCoins.ShowAtOnce(0, "0");
        TestingDataMNG.InstanceOrNone?.CaptureDataSnapshot();
        var accTotal = 0;
        foreach (var amount in Amounts())
        {
            Label_TotalCoins.Play(accTotal, accTotal += amount.Coins, SecondsToCount, "0", "", "");
            yield return Run(SetEarningSingle(amount));
        }
        yield return Run(SetEarningElo());
        PostMatchGUI.earningsAnimationFinished = true;
    }

    IEnumerator<Wait> SetEarningElo()
    {
        Label_EloTotal.Play(Player.Elo - Player.EloDelta, Player.Elo, SecondsToCount, "0", "", "");
        return UtilsGUI.WaitForSecondsOrTap(SecondsToCount, () => Label_EloTotal.ShowAtOnce(Player.Elo, "0"));
    }

    IEnumerator<Wait> SetEarningSingle(Amount amount)
    {
        amount.Label.Play(0, amount.Coins, SecondsToCountRow, "0", "", "");
        amount.Label.Object.Find("Icon_Coin").Active = true;
        var flying = amount.Coins >= highCoinValue ? maxCoinEffect : minCoinEffect;
        if (amount.Coins > 0) FX.CoinsSmall(amount.Label.Object.Position, totalCoins.Position, flying);
        return UtilsGUI.WaitForSecondsOrTap(SecondsToCount, () => amount.Label.ShowAtOnce(amount.Coins, "0"));
    }

    public void ShowEarningValuesWithNoWait()
    {
        StopRoutines();
        ShowCaptions();
        Label_EloTotal.ShowAtOnce(Player.Elo, "0");
        foreach (var amount in Amounts())
        {
            amount.Label.ShowAtOnce(amount.Coins, "0");
            amount.Label.Object.Find("Icon_Coin").Active = true;
        }
        Label_TotalCoins.ShowAtOnce(Amounts().Sum(amount => amount.Coins), "0");
    }

    public void SetEnergyValuesWithNoWait()
    {
        if (Player.getEnergyPieces() >= TotalEnergyPostMatch) return;
        FlyEnergy(energyFXOrigin.Position, 1);
        Player.SetEnergyPiecesWithoutSave(TotalEnergyPostMatch);
    }

    /// <summary>Lets bolts fly to the heart that the next piece goes into.</summary>
    public void FlyEnergy(Vector3 from, int bolts)
    {
        var energyFXDestination = hearts.Children.Where(heart => heart.Name.Contains("Life_0")).Select(heart => heart.Position).ToList();
        var next = Math.Min(Player.getEnergyPieces() / PlayerMNG.PiecesInHeart, energyFXDestination.Count - 1);
        FX.Energy(from, energyFXDestination[next], bolts, EnergyScale);
    }

    void ShowCaptions()
    {
        Write(m_labelGoals, "K_Goals", MatchINFO.PlayerGoals);
        Write(m_labelAssists, "K_Assists", MatchINFO.PlayerAssists);
        Write(m_labelSponsors, "K_Sponsors", PatrocinadoresMNG.Instance.getTotalDesbloqueados());
        Write(m_daysOff, "K_DaysOff", MatchINFO.CalculateDaysOff());
        Write(m_properties, "K_Properties", LujoMNG.Instance.CalculatePropertiesCount());
        Label_EloEarn.Text = $"{Player.EloDelta:+0;-0;0}";
        Label_EloEarn.Tint = ChangeColors.OfText(Player.EloDelta);
        var color = Colors.GetColor(InventoryManager.Instance.EquippedAgent is null ? NoAgentColor : WithAgentColor);
        foreach (var share in new[] { Label_aSalary, Label_aGoalEarn, Label_aAssistEarn, Label_aSponsorEarn }) share.label.Tint = color;

        static void Write(Label caption, string key, int number) => caption.Text = $"{Texts.Get(key)} ({number})";
    }

    /// <summary>In the order in which they are counted: each row's own amount, then the agent's.</summary>
    Amount[] Amounts() =>
    [
        new(Label_Salary, MatchINFO.GetCoinsSueldo()), new(Label_aSalary, MatchINFO.GetCoinsSueldoAgente()),
        new(Label_GoalEarn, MatchINFO.GetCoinsBonoGoles()), new(Label_aGoalEarn, MatchINFO.GetCoinsGolesAgente()),
        new(Label_AssistEarn, MatchINFO.GetCoinsBonoAsistencia()), new(Label_aAssistEarn, MatchINFO.GetCoinsAsistAgente()),
        new(Label_SponsorEarn, MatchINFO.GetCoinsPatrocinio()), new(Label_aSponsorEarn, MatchINFO.GetCoinsPatrocinioAgente()),
    ];
}
