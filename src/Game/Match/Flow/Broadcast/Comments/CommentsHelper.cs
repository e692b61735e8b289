namespace Game.Match.Flow;

/// <summary>Puts the names into the commentator's lines.</summary>
public static class CommentsHelper
{
    public static string GetComment(string key, string teamName, int idteam)
    {
        var line = Texts.Get(key);
        if (teamName != "") line = line.Replace("$teamname", teamName);
        return line.Replace("$playername", MatchINFO.PlayerName);
    }
}
