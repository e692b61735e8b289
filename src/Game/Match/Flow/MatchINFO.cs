namespace Game.Match.Flow;

/// <summary>The match that is being prepared or played: who meets whom, how strong they are, and what has happened so far.</summary>
public static partial class MatchINFO
{
    /// <summary>The fixture being played. None outside a match.</summary>
    public static Encuentro? Encuentro { get; set; }
    /// <summary>The competition that the fixture belongs to. None in a special event.</summary>
    public static CompeticionBase? CurrentCompetition { get; set; }
    /// <summary>The player's club.</summary>
    public static int PlayerTeamID { get; set; }
    public static int PlayerELO { get; set; }
    /// <summary>How the match stands, or ended.</summary>
    public static MatchResult Result { get; set; }
    public static int GetPlayerTeamId() => PlayerTeamID;
    public static int GetEnemyTeamId() => 0;
    public static void InitNewMatch() { }
    public static void StartMatch(int[] r) { }
}
