using static Game.Match.Flow.Tactics;
using static Tests.Broadcast.MatchDay;

namespace Tests.Broadcast;

public class DuelTests
{
    const string Panel = Ui + "/MatchTacticCardGUI/Panel_Match";
    const string Boots = "Boots_Rare_01", Trainer = "Trainer_Epic_01";

    static TacticBonusGUI[] Bonuses => [.. Scenes.Root.Find(Panel).All<TacticBonusGUI>()];
    static bool IsOpen => Scenes.Root.All<MatchTacticCardGUI>().Any();

    static string ValueOf(TacticBonusGUI bonus) => bonus.Find<Label>("Label_Bonus_Value").Text;

    /// <summary>All cards are worth 10.</summary>
    [Theory]
    [InlineData(true, Counter, Press, 15, 10, true)]
    [InlineData(true, Counter, Zone, 5, 10, false)]
    [InlineData(true, Counter, Lockdown, 10, 10, false)]
    [InlineData(false, Press, Counter, 10, 15, false)]
    [InlineData(false, Zone, Counter, 10, 5, true)]
    [InlineData(true, null, null, 0, 0, false)]
    public void Only_the_attack_is_multiplied_and_a_tie_goes_to_the_rival(
        bool attacks, string? own, string? other, int player, int rival, bool wins)
    {
        using var day = new MatchDay();
        if (own is not null) Equip(own, level: 1);
        var rivalCard = other is null ? null : RivalCard(other, level: 1);
        MatchINFO.enemyDefenseTacticData = attacks ? rivalCard : null;
        MatchINFO.enemyAttackTacticData = attacks ? null : rivalCard;
        var duel = new TacticDuel(attacks);
        Assert.Equal((player, rival, wins), (duel.PlayerTotal, duel.RivalTotal, duel.playerWins));
    }

    [Fact]
    public void Counter_against_press_shows_its_multiplier_slows_the_match_and_gives_it_back()
    {
        using var day = new MatchDay();
        Equip(Counter, level: 1);
        MatchINFO.enemyDefenseTacticData = RivalCard(Press, level: 2);
        Hud.ShowTacticsPopUp(playerAttacks: true);
        var bonus = Assert.Single(Bonuses);
        Assert.Equal(("1.5", "Icon_Tactic_Defense_02"), (ValueOf(bonus), bonus.Find<Picture>("Icon_Tactics").Source));

        day.Game.Seconds(1.5f);
        Assert.Equal((true, 1), (Shows(Panel), Clock.Scale));
        day.Game.Seconds(1.2f);
        Assert.Equal(0.08f, Clock.Scale, tolerance: 0.01f);
        Assert.Equal("10", TextOf(Panel + "/User_Card/Overall/Label_Value"));
        day.Game.Seconds(0.9f);
        Assert.Equal("15", TextOf(Panel + "/User_Card/Overall/Label_Value"));
        Assert.True(Shows(Panel + "/Result/Label_K_Success") && Shows(Panel + "/User_Card/Winner_Frame"));
        Assert.False(Shows(Panel + "/Result/Label_K_Failed") || Shows(Panel + "/Enemy_Card/Winner_Frame"));
        day.Game.Seconds(1);
        Assert.False(IsOpen);
        Assert.Equal(1, Clock.Scale, tolerance: 0.01f);
    }

    [Fact]
    public void Boots_help_the_card_that_is_played_and_a_trainer_helps_both()
    {
        using var day = new MatchDay();
        Equip(Counter, level: 1);
        Equip(Zone, level: 1);
        Equip(Boots, level: 2, Counter, Zone);
        Equip(Trainer, level: 3, Counter, Zone);
        Hud.ShowTacticsPopUp(playerAttacks: false);
        Assert.Equal(["2", "6"], Bonuses.Select(ValueOf));
        Assert.Equal([2, 3], Bonuses.Select(bonus => bonus.Find("Base_Rarity/Marks").Children.Count(mark => mark.Active)));

        SCEvents.Notify(SCEventTypes.SequenceEnd);
        day.Game.Seconds(2);
        Assert.Equal((false, 1), (IsOpen, Clock.Scale));
    }
}
