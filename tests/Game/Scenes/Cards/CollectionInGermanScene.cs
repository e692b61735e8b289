/*
 * Repeats the inherited collection steps with the texts in German.
 */
namespace Tests.Visual;

sealed class CollectionInGermanScene : CollectionScene
{
    protected override string Language => "German";
}
