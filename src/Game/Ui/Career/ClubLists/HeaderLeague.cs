namespace Game.Ui.Career;

/// <summary>The line above the clubs of one league.</summary>
public sealed class HeaderLeague : Component
{
    [Child("Label")] readonly Label label = null!;

    public void Init(int competitionID)
    {
        var league = DataManager.Instance.Competiciones[competitionID];
        label.Text = $"{league.CupName} {league.StageAndCode}";
    }
}
