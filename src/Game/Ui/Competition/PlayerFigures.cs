namespace Game.Ui.Competition;

/// <summary>Writes the player's statistics, for every screen in the same way.</summary>
public static class PlayerFigures
{
    public static string Distance(int metres) => PlayerSettings.Metres ? $"{metres} m" : $"{KMath.ConvertMeterToYard(metres):F0} yd";
    public static string Rating(float average) => $"{average:F2}";

    /// <summary>Fills the nine rows of the template "FigureRows".</summary>
    public static void Fill(SceneObject rows, Statistics figures)
    {
        // A competition counts all matches of the team, also those that he sat out.
        var played = figures is CompetitionStatistics running ? running.StartingMatches + running.SubstituteMatches : figures.Matches;
        Write("Matches", $"{played}");
        Write("Goals", $"{figures.Goals}");
        Write("HatTricks", $"{figures.Hattricks}");
        Write("Passes", $"{figures.Passes}");
        Write("Assists", $"{figures.Assists}");
        Write("Starman", $"{figures.Starman}");
        Write("BestGoal", Distance(figures.BestGoal));
        Write("BestPass", Distance(figures.BestPass));
        Write("AverageScore", Rating(figures.AverageScore));

        void Write(string row, string text) => rows.Find<Label>($"Container_Row_{row}/Label_{row}_Num").Text = text;
    }
}
