/*
 * Fills the stage list of one competition group. A cup gives one row for each stage, while a
 * league group gives the started leagues of the whole season, whichever league group was asked
 * for. Fill clears the table, adds the rows and then sorts them, so a row's Name decides its
 * place.
 */
using static Game.Career.Competitions.CompetitionsGroup;

namespace Game.Ui.Competition;

/// <summary>The stages of a cup, or all leagues of the season.</summary>
public sealed class StageList : EntryList
{
    /// <summary>All divisions are of this stage. Play-offs are of later ones, and sort behind the divisions by their name.</summary>
    const int StageOfDivisions = 1;
    const string NameOfPlayOff = "9";

    [Child("Item_Cup")] readonly Picture trophy = null!;
    [Child("ScrollView/Container_Stages/Table")] readonly Widget table = null!;

    public void Fill(CompetitionsGUI browser, int competitionGroupID)
    {
        UtilsGUI.DestroyLoadedPrefabs(table);
        var group = Season.CompetitionGroups[competitionGroupID];
        trophy.Source = UtilsGUI.CalculateCompetitionSprite(group);
        if (group.CompetitionGroupType == GroupType.League) AddLeagues(browser);
        else AddStagesOfCup(browser, group);
        table.SortByName();
        scroll.Reset();
    }

    void AddStagesOfCup(CompetitionsGUI browser, CompetitionsGroup cup)
    {
        // Phases that share a PhaseID become one row, shown by the first unfinished phase or else
        // the last: PhaseIDs 1, 1, 2 give two rows.
        foreach (var stage in PhasesOf(cup).GroupBy(phase => phase.PhaseID).Select(CurrentOf))
        {
            if (stage.CompeticionComenzada) AddStarted(browser, stage, hasTable: stage is FaseGrupos);
            else AddNotStarted(table, stage);
        }
    }

    void AddLeagues(CompetitionsGUI browser)
    {
        HashSet<(int, int)> listed = [];
        var leagues = Season.CompetitionGroups.Values.Where(group => group.CompetitionGroupType == GroupType.League);
        foreach (var phase in leagues.SelectMany(PhasesOf).Where(phase => phase.CompeticionComenzada && phase is not Liga { Tier: -1 }))
        {
            // Divisions always pass. Of later phases, the first with its NameID and PhaseID
            // passes, so two phases with the pair (5, 2) give one row.
            if (phase.PhaseID != StageOfDivisions && !listed.Add((phase.NameID, phase.PhaseID))) continue;
            // Replaces the name set by AddRow, so rows here sort by division instead of putting
            // the player's own first.
            AddStarted(browser, phase, hasTable: phase is Liga).Name = phase is Liga league ? $"{league.Division}" : NameOfPlayOff;
        }
    }

    Button AddStarted(CompetitionsGUI browser, CompeticionBase stage, bool hasTable)
    {
        var row = AddRow(table, stage.IsOfPlayer, browser, ButtonCompetition.ButtonType.Stage, stage.ID);
        Write(row, stage.NameID, stage, hasTable ? PlaceIn(stage, otherwise: NotTakingPart) : "");
        return row;
    }
}
