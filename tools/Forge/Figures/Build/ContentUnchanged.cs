/*
 * Runs all recipes through their check for changes and reports how many had to work, and the
 * median time.
 */
namespace Forge.Figures;

sealed class ContentUnchanged : Figure
{
    public override string Name => "content: a build in which nothing has changed";
    public override string Budget => "no recipe runs";

    public override string Measure()
    {
        var recipes = Types.OneOfEach<Recipe>().ToList();
        var made = 0;
        // The count covers four rounds, the warm-up included.
        var milliseconds = Median(() => made += recipes.Count(recipe => recipe.MakeIfChanged()), times: 3);
        return $"{made} recipes ran, {milliseconds:0} ms";
    }
}
