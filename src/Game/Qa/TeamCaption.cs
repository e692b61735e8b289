namespace Game.Qa;

/// <summary>A team as the match test shows it: its shirt and its name.</summary>
static class TeamCaption
{
    /// <param name="teamID">None for a team that is not known yet.</param>
    public static void Show(SceneObject caption, int? teamID)
    {
        var name = caption.Find<Label>("Label_Name");
        var shirt = caption.Find<Picture>("Shirt");
        if (teamID is not { } id)
        {
            name.Text = Texts.Get("K_Test_ByDraw");
            shirt.Source = "shirt faint panel-low plain";
            shirt.Material = null;
            return;
        }
        var team = DataManager.Instance.Equipos[id];
        name.Text = team.ShownName;
        shirt.ShowShirtOf(team);
    }
}
