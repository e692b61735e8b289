namespace Game.Characters;

/// <summary>Lets a picture of the menu show a team's shirt.</summary>
public static class ShirtPictures
{
    /// <summary>The team's home shirt, in a material of the picture's own.</summary>
    public static void ShowShirtOf(this Picture shirt, EquipoBase team)
    {
        shirt.Source = MaterialsMNG.Instance.GetSpriteTShirt(team.TipoEquipacion);
        shirt.Material = new("plain");
        MaterialsMNG.Instance.SetTShirtSpriteManually(team.ID, shirt.Material);
    }
}
