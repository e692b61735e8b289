namespace Game.Ui.Competition;

/// <summary>A list of competitions or stages. Rows sort by their names: the player's own first, those still to come last.</summary>
public abstract class EntryList : Component
{
    public Template available = null!, unavailable = null!, notStarted = null!;

    [Child("ScrollView")] protected readonly Scroll scroll = null!;

    protected static string NotTakingPart => Texts.Get("K_NotTakingPart");
    protected static DataManager World => DataManager.Instance;
    protected static Temporada Season => CompetitionManager.Instance.TemporadaActual;

    protected static IEnumerable<CompeticionBase> PhasesOf(CompetitionsGroup group) =>
        group.CompetitionPhases.Select(id => World.Competiciones[id]);

    /// <summary>The phase that stands for several: the first that is not over, or else the last.</summary>
    protected static CompeticionBase CurrentOf(IEnumerable<CompeticionBase> phases) =>
        phases.FirstOrDefault(phase => !phase.CompeticionFinalizada) ?? phases.Last();

    /// <summary>His place in the table. None before the first matchday, when all are level.</summary>
    protected static string PlaceIn(CompeticionBase stage, string otherwise) => stage switch
    {
        { PlayersPosition: <= 0 } => otherwise,
        { JornadaActual: <= 1 } => "",
        _ => CompetitionTexts.Place(stage.PlayersPosition),
    };

    protected Button AddRow(Widget table, bool takesPart, CompetitionsGUI browser, ButtonCompetition.ButtonType type, int id)
    {
        var row = table.Add(takesPart ? available : unavailable).Get<Button>();
        row.Name = takesPart ? "1" : "2";
        row.Get<ButtonCompetition>().Init(browser, type, id);
        return row;
    }

    protected Button AddNotStarted(Widget table, CompeticionBase phase)
    {
        var row = table.Add(notStarted).Get<Button>();
        row.Name = "3";
        row.Enabled = false;
        Write(row, phase.NameID, phase, Texts.Get("K_NotStarted"));
        return row;
    }

    /// <param name="stage">None for a row that stands for a whole competition.</param>
    protected static void Write(Widget row, int nameID, CompeticionBase? stage, string state)
    {
        Write("Label_Cup", CompetitionTexts.NameOf(nameID));
        Write("Label_Stage", stage?.StageName ?? "");
        Write("Label_Cup_Code", stage?.Code ?? "");
        Write("Label_State", state);

        void Write(string name, string text)
        {
            var label = row.Find<Label>(name);
            (label.Text, label.Active) = (text, text != "");
        }
    }
}
