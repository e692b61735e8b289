namespace Game.Ui.Career;

/// <summary>The line above the clubs of one league.</summary>
public sealed class HeaderLeague : Component
{
    [Child("Label")] readonly Label label = null!;

    public void Init(int competitionID) => label.Text = DataManager.Instance.Competiciones[competitionID].StageAndCountry;
}
