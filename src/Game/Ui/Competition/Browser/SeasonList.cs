/*
 * Builds the browser's season blocks, the running season first and earlier ones after it from
 * newest to oldest. Blocks are appended, so the caller runs Clear, then AddRunningSeason, then
 * AddPastSeasons. Rows of the running season lead to a stage list, or straight to a stage's pages
 * when the competition has one stage; rows of past seasons lead to the review. AddBlock writes
 * what both kinds of block share.
 */
using static Game.Career.Competitions.CompetitionsGroup;
using static Game.Ui.Competition.ButtonCompetition;

namespace Game.Ui.Competition;

/// <summary>The browser's first view: a block with the competitions of the running season, and one for each season before it.</summary>
public sealed class SeasonList : EntryList
{
    public Template block = null!;

    [Child("ScrollView/Table")] readonly Widget blocks = null!;

    static PlayerMNG Player => PlayerMNG.Instance;

    public void Clear()
    {
        UtilsGUI.DestroyLoadedPrefabs(blocks);
        scroll.Reset();
    }

    public void AddRunningSeason(CompetitionsGUI browser)
    {
        var running = AddBlock(Season.AñoActual);
        running.Find<Label>("Label_Club_User").Text = World.Equipos[Player.EquipoID].ShownName;
        running.Find<Label>("Container_Calendar/Label_Calendar_Current").Text = CompetitionTexts.Week(Season.SemanaActualJugador);
        running.Find<Button>("Container_Calendar/Button_Calendar").Tapped += browser.OnButtonCalendar;

        var table = running.Find<Widget>("Table");
        var groups = Season.CompetitionGroups.Values;
        // All leagues share one row: the first league group stands for them, and StageList lists
        // the divisions behind it. Three league groups and two cups therefore give three rows.
        var leagues = groups.FirstOrDefault(group => group.CompetitionGroupType == GroupType.League);
        var shown = groups.Where(group => group == leagues || group.CompetitionGroupType != GroupType.League);
        foreach (var group in shown.OrderBy(group => group.CompetitionGroupType))
            AddCompetition(table, group, browser).Find<Picture>("Item_Cup").Source = UtilsGUI.CalculateCompetitionSprite(group);
        table.SortByName();
    }

    Button AddCompetition(Widget table, CompetitionsGroup group, CompetitionsGUI browser)
    {
        // World and continental cups go by the player's call-up instead of the group's own answer;
        // the league counts as his in any case.
        var takesPart = group.CompetitionGroupType switch
        {
            GroupType.League => true,
            GroupType.MundialCup or GroupType.ContinentalCup => Player.ConvocadoSeleccion,
            _ => group.PlayerParticipates(),
        };
        // The league goes to the stage list even with a single stage, because its divisions are
        // listed there. This row carries the group's NameID, while the one-stage row below carries
        // a competition's ID.
        if (group.CompetitionGroupType == GroupType.League || group.CalculateStagesCount() > 1)
        {
            var toStages = AddRow(table, takesPart, browser, ButtonType.Competition, group.NameID);
            Write(toStages, group.NameID, stage: null, takesPart ? "" : NotTakingPart);
            return toStages;
        }
        // Needs a group with at least one phase, as First and CurrentOf both fail on an empty one.
        var first = PhasesOf(group).First();
        if (!first.CompeticionComenzada) return AddNotStarted(table, first);
        var current = CurrentOf(PhasesOf(group));
        var toPages = AddRow(table, takesPart, browser, ButtonType.Stage, current.ID);
        Write(toPages, group.NameID, current, first is FaseGrupos ? PlaceIn(first, otherwise: "") : "");
        return toPages;
    }

    public void AddPastSeasons(CompetitionsGUI browser)
    {
        // The history may already hold the running year, which has its own block above.
        var seasons = World.SeasonsHistory.Where(past => past.Key != Season.AñoActual).OrderByDescending(past => past.Key);
        foreach (var (year, entries) in seasons)
        {
            var past = AddBlock(year);
            past.Find("Container_Calendar").Active = past.Find("Label_Club_User").Active = false;
            // A team that appears in several entries is named once: A, A, B reads "A, B".
            var teams = past.Find<Label>("Label_Club_User_02");
            (teams.Text, teams.Active) = (string.Join(", ", entries.Select(entry => entry.ShownTeam).Distinct()), true);
            foreach (var entry in entries)
                AddPast(past.Find<Widget>("Table"), entry).Init(browser, ButtonType.CompetitionHistory, year, entry.CompetitionID);
        }
    }

    ButtonCompetition AddPast(Widget table, CompetitionHistory entry)
    {
        // Shares the template of rows not yet started, but does not go through AddNotStarted,
        // which would disable the button; these rows have to open the review.
        var row = table.Add(notStarted).Get<Widget>();
        Write(row, entry.CompetitionNameID, stage: null, entry.ShownResult);
        var trophy = row.Find<Picture>("Item_Cup");
        trophy.Source = entry.CompetitionSpriteName;
        if (entry.CompetitionWon) trophy.Saturation = 1;
        return row.Get<ButtonCompetition>();
    }

    SceneObject AddBlock(int year)
    {
        var added = blocks.Add(block);
        added.Find<Label>("Label_Season").Text = $"{Texts.Get("K_Season")} {year}";
        added.Find<Label>("Label_National_Team_User").Text = World.Equipos[Player.NacionID].ShownName;
        added.Find<Picture>("Sprite_Flag").Source = $"{Player.NacionID}";
        return added;
    }
}
