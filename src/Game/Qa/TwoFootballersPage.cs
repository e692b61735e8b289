/*
 * Centres the map and dresses both sides in fixed colours when the page starts, then leaves
 * everything to one button that toggles the footballers.
 */
namespace Game.Qa;

/// <summary>A menu with two footballers, for measuring. Its button throws sparks, and hides the two or brings them back.</summary>
public sealed class TwoFootballersPage : Component
{
    [Child("Map")] readonly MapView map = null!;
    [Child("Map/Pin")] readonly Widget pin = null!;
    [Child("Footballers")] readonly Widget footballers = null!;
    [Child("Footballers/Right/Stage")] readonly Stage rival = null!;
    [Child("Button_Hide")] readonly Button hide = null!;

    protected override void Started()
    {
        map.CenterOn(pin, smooth: false);
        MaterialsMNG.Instance.SetFriendClothes(SKColors.Crimson, SKColors.White, SKColors.Navy, SCTypes.TipoEquipacion.RayasVerticales);
        MaterialsMNG.Instance.SetEnemyClothes(SKColors.SkyBlue, SKColors.White, SKColors.White, SCTypes.TipoEquipacion.Lisa);
        // The stage must have a child by now, since its first one receives the materials.
        MaterialConfigurer.Instance.SetEnemyMaterials(rival.Children[0]);
        hide.Tapped += Switch;
    }

    void Switch()
    {
        // The button lies outside this widget, so it remains there to bring the footballers back.
        footballers.Active = !footballers.Active;
        foreach (var sparks in hide.All<Sparks>()) sparks.Play();
    }
}
