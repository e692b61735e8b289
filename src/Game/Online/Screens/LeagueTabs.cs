using Game.Online.Records;

namespace Game.Online;

/// <summary>The head of the ranking: a badge for each league, and the chosen one's name, bounds and prizes.</summary>
sealed class LeagueTabs
{
    const string Header = "Container_Ranking_Header_Leagues/Container_User/";

    readonly Component owner;
    readonly Widget prizePanel;
    readonly Button prizeButton;
    readonly Label title;
    /// <summary>The tabs of the leagues 1, 2 and so on. A league beyond them has none.</summary>
    readonly List<Button> tabs;

    public LeagueTabs(Component owner, SceneObject page)
    {
        this.owner = owner;
        tabs = [.. page.Find("Container_Ranking_Header_Tabs").All<Button>()];
        title = page.Find<Label>(Header + "Label_League");
        prizePanel = page.Find<Widget>(Header + "Panel_Info_Ranking_Prizes");
        prizeButton = page.Find<Button>(Header + "Button_Info_Ranking_Prizes");
        prizeButton.Tapped += ShowRankingPrizes;
    }

    public void FillLeagueTabs(Action<string> onClickLeague)
    {
        foreach (var (index, tab) in tabs.Index())
        {
            var league = RankingLeaguesMNG.Instance.OnlineLeagues?.Values.FirstOrDefault(league => league.Index == index + 1);
            tab.Active = league is not null;
            if (league is null) continue;
            tab.Tapped.Set(() => onClickLeague(league.Id));
            foreach (var state in new[] { "On", "Off" })
                tab.Find<Picture>($"Icon_League_0{league.Index}_{state}/Icon_League").Source = Foreign.Picture(league.IconName);
        }
    }

    public void Select(League? league, List<LeagueReward> prizes)
    {
        title.Text = Foreign.Text(league?.Name);
        UpdateLeagueTabs(league?.Index ?? 0);
        if (league is not null) UpdateLeagueHeader(league);
        FillLeagueRewards(prizes);
    }

    void UpdateLeagueTabs(int leagueIndex)
    {
        for (var index = 1; index <= tabs.Count; index++) MarkOf(index).Active = index == leagueIndex;
    }

    /// <summary>The points that the league asks for, under its badge.</summary>
    void UpdateLeagueHeader(League league)
    {
        if (league.Index < 1 || league.Index > tabs.Count) return;
        var range = MarkOf(league.Index).Find("Container_Range");
        ShowBound(range.Find("Label_<"), "Label_Goals_Down", league.PreviousLeagueId, league.PointsToStay);
        ShowBound(range.Find("Label_>"), "Label_Goals_Up", league.NextLeagueId, league.PointsToAscend);
    }

    SceneObject MarkOf(int leagueIndex) => tabs[leagueIndex - 1].Find($"Icon_League_0{leagueIndex}_On");

    static void ShowBound(SceneObject bound, string label, string neighbour, int points)
    {
        bound.Active = neighbour != "";
        bound.Find<Label>(label).Text = $"{points}";
    }

    void FillLeagueRewards(List<LeagueReward> prizes)
    {
        prizeButton.Active = prizes.Count > 0;
        for (var number = 1; prizePanel.FindOrNone($"Container_Data_Prizes/Container_Prize_0{number}") is { } line; number++)
        {
            line.Active = number <= prizes.Count;
            if (prizes.ElementAtOrDefault(number - 1) is not { FromPosition: var from, ToPosition: var to } prize) continue;
            line.Find<Label>("Label_Places").Text = from == to ? $"{from}." : $"{from}. – {to}.";
            line.Find<Label>("Label_Prize").Text = $"{prize.Quantity}";
        }
    }

    public void ShowRankingPrizes()
    {
        if (prizePanel.Active) return;
        prizeButton.TakesTouches = false;
        prizePanel.Active = true;
        EscapeKey.Claim(prizePanel, () => prizePanel.Active = false);
        owner.Run(WaitForTap());
    }

    IEnumerator<Wait> WaitForTap()
    {
        yield return Wait.Until(() => Touches.Began || !prizePanel.Active);
        yield return Wait.NextFrame;
        prizePanel.Active = false;
        prizeButton.TakesTouches = true;
    }
}
