namespace Game.Ui.Shell;

/// <summary>Fills the row "Star_Team" of the template "TeamStars", each of whose children is half a star.</summary>
public static class StarRow
{
    /// <param name="transfer">The team is rated as a club to join, not as a rival.</param>
    public static void Show(SceneObject row, int teamID, bool transfer = false)
    {
        var halves = DataManager.Instance.Equipos.GetValueOrDefault(teamID)?.CalculateTeamStars(transfer) ?? 0;
        foreach (var (place, half) in row.Children.Index()) half.Active = place < halves;
    }
}
