/*
 * Switches one place between a won trophy's picture and its empty stand; HasData reads the trophy
 * picture's Active flag, so no separate record is kept.
 */
namespace Game.Ui.Career;

/// <summary>One place on the trophy shelf.</summary>
public sealed class UserAwardItemConfigurer : Component
{
    [Child("Item_Award")] readonly Picture trophy = null!;
    [Child("Item_Award_Off")] readonly Picture emptyPlace = null!;

    public bool HasData => trophy.Active;

    public void SetSprite(string spriteName) => (trophy.Source, trophy.Active, emptyPlace.Active) = (spriteName, true, false);

    public void ShowDisabled() => (trophy.Active, emptyPlace.Active) = (false, true);
}
