/*
 * Shows a stage's matches in one of four lists: league matches, group blocks, single ties or
 * two-legged ties. Each public Fill method picks its list and calls Begin, which sets the heading,
 * shows that list alone and clears it; MatchRow then writes the rows. Begin has to come before the
 * first row is added, because it removes what the list holds.
 */
namespace Game.Ui.Competition;

/// <summary>The fixtures of one matchday of a league or of all groups, or the ties of a knock-out round. It only shows.</summary>
public sealed class CompetitionsFixturesGUI : Component
{
    public Template matchRow = null!, groupBlock = null!, twoLegsRow = null!;

    [Child("Label_Top_01")] readonly Label title = null!;
    [Child("ScrollView")] readonly Scroll scroll = null!;
    [Child("ScrollView/Data_Format_LeagueSeason/Grid")] readonly Widget leagueRows = null!;
    [Child("ScrollView/Data_Format_GroupFixture/Table")] readonly Widget groupBlocks = null!;
    [Child("ScrollView/Data_Format_Qualifying/Grid")] readonly Widget singleTies = null!;
    [Child("ScrollView/Data_Format_FirstSecond/Grid")] readonly Widget twoLeggedTies = null!;

    /// <summary>A matchday that the league does not have leaves the page as it is.</summary>
    public void FillLeagueFixtures(Liga competition, int fixture)
    {
        scroll.Reset();
        // A missing calendar and a missing matchday both end here, before Begin, so heading and
        // rows stay while the scroll is already back at its start.
        if (competition.Calendario?.Encuentros.GetValueOrDefault(fixture) is not { } matches) return;
        Begin(leagueRows, CompetitionTexts.Matchday(fixture));
        AddMatches(leagueRows, matches, competition.PlayersTeam);
    }

    public void FillGroupFixtures(FaseGrupos competition, int fixture)
    {
        Begin(groupBlocks, CompetitionTexts.Matchday(fixture));
        foreach (var (i, group) in competition.Grupos.Index())
        {
            // A group without this matchday gets no block, but i still counts it: if group 0 is
            // skipped, the next block is headed with Group(1).
            if (group.Calendario?.Encuentros.GetValueOrDefault(fixture) is not { } matches) continue;
            var block = groupBlocks.Add(groupBlock);
            block.Find<Label>("Base_Label_Season/Label_Season").Text = CompetitionTexts.Group(i);
            AddMatches(block.Find("Grid"), matches, competition.PlayersTeam);
        }
    }

    public void FillQualifying(FaseEliminatoria competition)
    {
        var rows = competition.FormatoPartidos == FormatoPartidos.PartidoUnico ? singleTies : twoLeggedTies;
        Begin(rows, competition.StageName);
        MatchRow.FillTies(rows, competition, matchRow, twoLegsRow);
    }

    /// <summary>Shows one of the lists, empty and at its start.</summary>
    void Begin(Widget list, string heading)
    {
        title.Text = heading;
        // The switch is made on each list's Outer, so the lists' own Active flags are not touched.
        foreach (var other in new[] { leagueRows, groupBlocks, singleTies, twoLeggedTies }) other.Outer!.Active = other == list;
        UtilsGUI.DestroyLoadedPrefabs(list);
        scroll.Reset();
    }

    void AddMatches(SceneObject rows, List<Encuentro> matches, int ownTeam)
    {
        foreach (var match in matches) MatchRow.Fill(rows.Add(matchRow).Get<Widget>(), match, ownTeam);
    }
}
