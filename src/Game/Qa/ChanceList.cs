namespace Game.Qa;

/// <summary>A match's chances as an author types them: "20 PlayerGoal, 35 Null spot-kick, 60 AutoplayGoal".</summary>
public static class ChanceList
{
    const int MostChances = 20;

    /// <summary>Null when the text is no such list.</summary>
    public static ZVEditorLauncher? Read(string text)
    {
        var launcher = new ZVEditorLauncher();
        foreach (var entry in text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var words = entry.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words is not [var when, var kind, .. var play] || play.Length > 1) return null;
            if (!int.TryParse(when, out var minute) || minute < 0 || minute > MatchPeriod.SecondHalf.LastMinute) return null;
            if (!Enum.TryParse<MatchChanceTypes>(kind, ignoreCase: true, out var type) || !Enum.IsDefined(type)) return null;
            launcher.Minutes.Add(minute);
            launcher.ChanceTypes.Add(type);
            launcher.SequenceList.Add(play.FirstOrDefault() ?? "");
        }
        return launcher.Minutes.Count <= MostChances ? launcher : null;
    }
}
