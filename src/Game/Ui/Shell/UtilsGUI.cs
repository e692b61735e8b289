namespace Game.Ui.Shell;

/// <summary>What several screens need: the pictures of trophies and awards, emptied lists, and waits that a tap cuts short.</summary>
public static class UtilsGUI
{
    const int France = 71, Germany = 75;
    const float FadeSeconds = 0.5f;

    public static string CalculateAwardSpriteName(PlayerAward playerAward) => playerAward switch
    {
        PlayerAward.POTY_Club => "Item_PlayerAward_05",
        PlayerAward.POTY_National => "Item_PlayerAward_01",
        PlayerAward.POTY_Young => "Item_PlayerAward_02",
        PlayerAward.POTY_League => "Item_PlayerAward_04",
        PlayerAward.POTY_World => "Item_PlayerAward_03",
        _ => "",
    };

    /// <summary>Empties a list. Its headers and labels stay.</summary>
    public static void DestroyLoadedPrefabs(SceneObject parent)
    {
        foreach (var row in parent.Children.Where(row => !row.Name.Contains("Header") && !row.Name.Contains("Label")).ToList())
            row.Destroy();
    }

    /// <summary>A press anywhere in the window, or Escape: each sends away what has no key of its own.</summary>
    public static bool IsWavedAway => Touches.Began || EscapeKey.IsLeft;

    /// <summary>Ends in the frame after a press anywhere in the window, but not at the second press of a double click.</summary>
    public static IEnumerator<Wait> WaitForTap(float atMostSeconds = float.PositiveInfinity)
    {
        yield return Wait.RealSeconds(LastPress.UnseenSeconds);
        for (var wait = WaitForSecondsOrTap(atMostSeconds - LastPress.UnseenSeconds); wait.MoveNext();) yield return wait.Current;
    }

    /// <param name="time">Game seconds.</param>
    public static IEnumerator<Wait> WaitForSecondsOrTap(float time, Action? tapped = null)
    {
        while (time > 0)
        {
            if (IsWavedAway) tapped?.Invoke();
            time = IsWavedAway ? 0 : time - Clock.Frame;
            yield return Wait.NextFrame;
        }
    }

    /// <summary>The match's picture fades out in the last half second.</summary>
    public static IEnumerator<Wait> WaitForSecondsOrTapAndFadeOut(float time)
    {
        for (var wait = WaitForSecondsOrTap(time - FadeSeconds); wait.MoveNext();) yield return wait.Current;
        ZVCamera.Instance.FadeOut(FadeSeconds, 0);
        yield return Wait.RealSeconds(FadeSeconds);
    }

    /// <summary>The name of the trophy's picture. It is stored in the career's history: never rename one.</summary>
    public static string CalculateCompetitionSprite(CompeticionBase competition) =>
        competition.NameID is >= 10 and <= 15 ? LeagueTrophy(competition.NacionID) : Trophy(competition.NameID);

    public static string CalculateCompetitionSprite(CompetitionsGroup competitionGroup) =>
        competitionGroup.CompetitionGroupType == CompetitionsGroup.GroupType.League
            ? LeagueTrophy(DataManager.Instance.Competiciones[competitionGroup.CompetitionPhases[0]].NacionID)
            : Trophy(competitionGroup.NameID);

    static string LeagueTrophy(int nation) => nation is France or Germany ? "Item_Cup_06" : "Item_Cup_07";

    static string Trophy(int nameID) => nameID switch
    {
        1 => "Item_Cup_01",
        4 or 23 or 24 => "Item_Cup_02",
        5 => "Item_Cup_03",
        6 or 9 or 27 => "Item_Cup_04",
        7 => "Item_Cup_06",
        8 or 21 or 22 or 25 => "Item_Cup_08",
        _ => "Item_Cup_05",
    };
}
