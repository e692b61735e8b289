namespace Game.Ui.Competition;

/// <summary>Writes the player's statistics, for every screen in the same way.</summary>
public static class PlayerFigures
{
    /// <summary>Fills the nine rows of the template "FigureRows".</summary>
    public static void Fill(SceneObject rows, Statistics figures)
    {
        foreach (var (row, text) in RowsOf(figures)) rows.Find<Label>($"Container_Row_{row}/Label_{row}_Num").Text = text;
    }

    /// <summary>Each figure as it is shown, with the name of its row in the layouts.</summary>
    public static (string Row, string Text)[] RowsOf(Statistics figures) =>
    [
        ("Matches", $"{MatchesPlayed(figures)}"),
        ("Goals", $"{figures.Goals}"),
        ("HatTricks", $"{figures.Hattricks}"),
        ("Passes", $"{figures.Passes}"),
        ("Assists", $"{figures.Assists}"),
        ("Starman", $"{figures.Starman}"),
        ("BestGoal", Distance(figures.BestGoal)),
        ("BestPass", Distance(figures.BestPass)),
        ("AverageScore", figures.AverageScore.ToShownText("F2")),
    ];

    static string Distance(int metres) => PlayerSettings.Metres ? $"{metres} m" : $"{KMath.ConvertMeterToYard(metres):F0} yd";

    /// <summary>A running competition counts all matches of the team, also those that he sat out.</summary>
    static int MatchesPlayed(Statistics figures) =>
        figures is CompetitionStatistics running ? running.StartingMatches + running.SubstituteMatches : figures.Matches;
}
