using Kind = Game.Career.Messages.AchievementTypes;

namespace Game.Ui.Career;

/// <summary>Fills one row of the achievements' list, and lets its reward fly.</summary>
static class AchievementRow
{
    const string UnderWay = "Container_Disable", Waiting = "Container_Collect", Done = "Container_Completed";
    const string Experience = "Label_Num_03", Coins = "Label_Num_01", Energy = "Label_Num_02", Gems = "Label_Num_04";
    const int FlyingStars = 15, FlyingCoins = 15, FlyingGems = 5;

    public static void Show(Achievement achievement, Widget row)
    {
        var state = achievement.Finished ? Done : achievement.Completed ? Waiting : UnderWay;
        foreach (var name in new[] { UnderWay, Waiting, Done }) row.Find(name).Active = name == state;
        var shown = row.Find(state);
        shown.Find<Label>("Label_Title").Text = achievement.GetName();
        shown.Find<Picture>("Sprite_Achievement").Source = PictureOf(achievement);
        if (state != Done) SetContainerRewards(achievement, shown);
        if (state != UnderWay) return;
        shown.Find<Label>("Label_Progress").Text = achievement.GetProgressText();
        var bar = shown.Find<Meter>("Progress_Bar");
        bar.Active = !achievement.Unique;
        bar.Value = Math.Min(1, (float)achievement.CurrentValue / Math.Max(1, achievement.CurrentObjective));
    }

    /// <summary>Call it before the step is collected: afterwards the rewards are those of the next.</summary>
    public static void FlyRewards(Achievement achievement, Widget row)
    {
        FX.Experience(PlaceOf(Experience), FX.CornerExperiencePosition(), FlyingStars);
        if (achievement.HasCoinReward) FX.CoinsSmall(PlaceOf(Coins), FX.CornerCoinPosition(), FlyingCoins);
        else if (achievement.HasEnergyReward)
            FX.Energy(PlaceOf(Energy), FX.CornerEnergyPosition(), achievement.GetEnergyReward(), scale: 1);
        else if (achievement.HasGemsReward) FX.Gems(PlaceOf(Gems), FX.CornerGemsPosition(), FlyingGems);

        Vector3 PlaceOf(string label) => row.Find($"{Waiting}/{label}").Position;
    }

    static void SetContainerRewards(Achievement achievement, SceneObject container)
    {
        container.Find<Label>(Experience).Text = $"{achievement.GetExpReward()}";
        (string Label, int Amount)[] rewards =
            [(Coins, achievement.GetCoinReward()), (Energy, achievement.GetEnergyReward()), (Gems, achievement.GetGemsReward())];
        var paid = rewards.FirstOrDefault(reward => reward.Amount > 0).Label;
        foreach (var (name, amount) in rewards)
        {
            var label = container.Find<Label>(name);
            (label.Active, label.Text) = (name == paid, name == Energy ? EnergyText.InBolts(amount) : $"{amount}");
        }
    }

    static string PictureOf(Achievement achievement) => (achievement.Type, achievement.ExtraParam) switch
    {
        (Kind.Goals, _) => "Memory_Ball",
        (Kind.Assists, _) => "Spr_Boots_Rare_01",
        (Kind.Hattrick, _) => "Memory_Drum",
        (Kind.Starman, _) => "Memory_Camera",
        (Kind.SocialMaxed, var who) => PopUpBar.Of(who)?.Icon ?? "Memory_Heart",
        (Kind.Girlfriend, _) => "Memory_Heart",
        (Kind.SelectionSummon, _) => "Memory_Flag",
        (Kind.Invictus, _) => "Memory_Gloves",
        (Kind.TeamAscension, _) => "Icon_Podium",
        (Kind.TransferValue, _) => "Item_Coin_04",
        (Kind.SponsorCount, _) => "Memory_Briefcase",
        (Kind.Triplete, _) => "Item_Cup_03",
        (Kind.CompetitionWin, nameof(TipoCompeticion.Liga)) => "Item_Cup_07",
        (Kind.CompetitionWin, nameof(TipoCompeticion.FaseEliminatoriaNacional)) => "Item_Cup_05",
        (Kind.CompetitionWin, nameof(TipoCompeticion.FaseEliminatoriaMundial)) => "Item_Cup_01",
        (Kind.CompetitionWin, _) => "Item_Cup_02",
        (Kind.POTY, var award) => UtilsGUI.CalculateAwardSpriteName(Enum.Parse<PlayerAward>(award)),
        _ => "Item_PlayerAward_01",
    };
}
