namespace Game.Qa;

/// <summary>A team as the match test shows it: its shirt and its name.</summary>
static class TeamCaption
{
    /// <param name="teamID">None for a team that is not known yet.</param>
    public static void Show(SceneObject caption, int? teamID)
    {
        var team = teamID is { } id ? DataManager.Instance.Equipos[id] : null;
        caption.Find<Label>("Label_Name").Text = team?.ShownName ?? Texts.Get("K_Test_ByDraw");
        var shirt = caption.Find<Picture>("Shirt");
        shirt.Source = team is null ? "shirt faint panel-low plain" : MaterialsMNG.Instance.GetSpriteTShirt(team.TipoEquipacion);
        shirt.Material = team is null ? null : new Material("plain");
        if (team is not null) MaterialsMNG.Instance.SetTShirtSpriteManually(team.ID, shirt.Material!);
    }
}
