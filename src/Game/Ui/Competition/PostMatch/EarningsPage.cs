namespace Game.Ui.Competition;

/// <summary>Counts up the match's coins with the agent's share beside them and pays them once. It also shows ELO and energy.</summary>
public sealed class EarningsPage : Component
{
    const string Total = "Data_Earnings/Base_Row_Total_Coins", Energy = "Data_Energy/Base_Row_Total_Energy";
    const string WithAgentColor = "#2E3342FF", NoAgentColor = "#E7B0B0FF";
    const float SecondsToCountRow = 0.4f, SecondsToCount = 0.5f, EnergyScale = 0.6f;
    const int minCoinEffect = 8, maxCoinEffect = 15, highCoinValue = 50;

    sealed record Amount(LabelLerper Label, int Coins);

    [Child(Total + "/Label_Amount")] readonly LabelLerper Label_TotalCoins = null!;
    [Child(Total + "/Label_Amount/Icon_Coin")] readonly Widget totalCoins = null!;
    [Child("Data_Elo/Label_Elo_Value")] readonly Label Label_EloEarn = null!;
    [Child("Data_Elo/Label_Total_Elo_Num")] readonly LabelLerper Label_EloTotal = null!;
    [Child("Data_Energy/Base_Row_TrainerEnergy/Label_RecoveryNGR/Icon")] readonly Widget energyFXOrigin = null!;
    [Child(Energy + "/Progress_Bar_Energy_Heart_01/Container_Life/Container_Pieces")] readonly Widget hearts = null!;
    [Child(Energy)] public readonly EnergyPiecesUpdater EnergyBar = null!;
    [Child("Button_VideoReward")] public readonly EnergyVideoButton Video = null!;

    bool coinsAdded;
    int TotalEnergyPostMatch;

    static PlayerMNG Player => PlayerMNG.Instance;
    static int Earned => MatchINFO.GetCoinsTotal() + MatchINFO.GetCoinsTotalAgente();

    public void Open()
    {
        GUIUpdatersMNG.Instance.OnPostMatchEarnings();
        TotalEnergyPostMatch = Math.Min(Player.getEnergyPieces(), Player.getMaxEnergyPieces());
        Object.Active = true;
        Video.RewardedVideoInit();
        GUIUpdatersMNG.Instance.Suscribe(EnergyBar);
        Run(SetEarningValues());
    }

    IEnumerator<Wait> SetEarningValues()
    {
        PostMatchGUI.earningsAnimationFinished = false;
        ShowCaptions();
        Label_EloTotal.ShowAtOnce(Player.Elo - Player.EloDelta, "0");
        Pay();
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
        Pay();
        Label_TotalCoins.ShowAtOnce(Earned, "0");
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
        var all = hearts.Children.Where(heart => heart.Name.Contains("Life_0")).ToList();
        FX.Energy(from, all[Math.Min(Player.getEnergyPieces() / PlayerMNG.PiecesInHeart, all.Count - 1)].Position, bolts, EnergyScale);
    }

    void Pay()
    {
        if (coinsAdded) return;
        coinsAdded = true;
        Player.UpdateCoins(Earned, true);
        PlayfabManager.Instance.CollectMatchCoins(Earned);
    }

    void ShowCaptions()
    {
        Caption("Data_Earnings/Base_Row_Goals", "K_Goals", MatchINFO.PlayerGoals);
        Caption("Data_Earnings/Base_Row_Assits", "K_Assists", MatchINFO.PlayerAssists);
        Caption("Data_Earnings/Base_Row_Sponsors", "K_Sponsors", PatrocinadoresMNG.Instance.getTotalDesbloqueados());
        Caption("Data_Energy/Base_Row_DaysOff", "K_DaysOff", MatchINFO.CalculateDaysOff());
        Caption("Data_Energy/Base_Row_Properties", "K_Properties", LujoMNG.Instance.CalculatePropertiesCount());
        Label_EloEarn.Text = $"{Player.EloDelta:+0;-0;0}";
        Label_EloEarn.Tint = ChangeColors.OfText(Player.EloDelta);
        var agent = InventoryManager.Instance.EquippedAgent;
        foreach (var label in Object.All<Label>().Where(label => label.Name == "Label_Agent"))
            label.Tint = Colors.GetColor(agent is null ? NoAgentColor : WithAgentColor);
    }

    void Caption(string row, string key, int number) => Object.Find<Label>($"{row}/Label_Caption").Text = $"{Texts.Get(key)} ({number})";

    /// <summary>In the order in which they are counted: each row's own amount, then the agent's.</summary>
    Amount[] Amounts() =>
    [
        .. Row("Salary", MatchINFO.GetCoinsSueldo(), MatchINFO.GetCoinsSueldoAgente()),
        .. Row("Goals", MatchINFO.GetCoinsBonoGoles(), MatchINFO.GetCoinsGolesAgente()),
        .. Row("Assits", MatchINFO.GetCoinsBonoAsistencia(), MatchINFO.GetCoinsAsistAgente()),
        .. Row("Sponsors", MatchINFO.GetCoinsPatrocinio(), MatchINFO.GetCoinsPatrocinioAgente()),
    ];

    Amount[] Row(string name, int own, int agents)
    {
        var row = Object.Find($"Data_Earnings/Base_Row_{name}");
        return [new(row.Find<LabelLerper>("Label_Amount"), own), new(row.Find<LabelLerper>("Label_Agent"), agents)];
    }
}
