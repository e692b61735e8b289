using static Tests.Broadcast.MatchDay;

namespace Tests.Broadcast;

public class BoardTests
{
    const string Small = Ui + "/MatchGUI/Panel_Match/ScoreBoard_Small", Big = Ui + "/MatchGUI/Panel_Match/ScoreBoard_Big";

    static string ScoreOn(string board) => TextOf(board + "/Teams/Label_Result");
    static ScoreBoard.Entry EntryOf(string board) => Scenes.Root.Find<ScoreBoard>(board).State;

    [Fact]
    public void The_home_side_is_on_the_left_also_when_the_player_leads_away()
    {
        using var day = new MatchDay(atHome: false);
        MatchDay.Match.SetScore(new(0, 2));
        MatchINFO.Time = 67;
        Hud.ShowScoreBoardSmall(true);
        Assert.Equal(("0-2", "67"), (ScoreOn(Small), TextOf(Small + "/Label_Time")));
        Assert.Equal(DataManager.Instance.Equipos[MatchINFO.PlayerTeamID].Nombre, TextOf(Small + "/Teams/Right/Label_Team"));
        Assert.True(Shows(Small + "/Teams/Right/Own") && !Shows(Small + "/Teams/Left/Own"));
    }

    [Fact]
    public void The_big_board_follows_a_goal_of_the_rival_and_no_board_stays_in_a_break()
    {
        using var day = new MatchDay();
        MatchDay.Match.Run(new AutoplayChance_Goal().Execute(_ => { }));
        day.Game.Until(() => Shows(Big));
        Assert.Equal("0-0", ScoreOn(Big));
        day.Game.Until(() => MatchINFO.Goals.Rival == 1, atMostSeconds: 30);
        Assert.Equal("0-1", ScoreOn(Big));
        foreach (var pause in new[] { SCEventTypes.MatchHalfTime, SCEventTypes.MatchExtraTimeStart, SCEventTypes.MatchPenaltyShootout })
        {
            Hud.ShowScoreBoardSmall(true);
            SCEvents.Notify(pause);
            Assert.False(Shows(Big) || Shows(Small));
        }
    }

    [Fact]
    public void Each_board_makes_its_grand_entry_once()
    {
        using var day = new MatchDay();
        Hud.ShowScoreBoardSmall(true);
        Assert.Equal(ScoreBoard.Entry.First, EntryOf(Small));
        Hud.ShowScoreBoardSmall(true);
        Hud.ShowScoreBoardBig(true);
        Assert.Equal((ScoreBoard.Entry.Again, ScoreBoard.Entry.First), (EntryOf(Small), EntryOf(Big)));
    }

    [Fact]
    public void An_online_board_names_the_players_and_has_a_shirt_for_an_unknown_team()
    {
        using var day = new MatchDay();
        day.Game.AllowsErrors = true;
        OnlineMatchINFO.OnlineMatchStarted = true;
        OnlineMatchINFO.IdCreatorTeam = MatchINFO.HomeTeamID;
        OnlineMatchINFO.IdRivalTeam = -5;
        OnlineMatchINFO.RivalPlayerName = "Okafor";
        Hud.ShowScoreBoardBig(true);
        Assert.Equal("Okafor", TextOf(Big + "/Teams/Right/Label_Team"));
        var checks = MaterialsMNG.Instance.GetSpriteTShirt(SCTypes.TipoEquipacion.Cuadros);
        Assert.Equal(checks, Scenes.Root.Find<Picture>(Big + "/Teams/Right/Shirt").Source);
    }
}
