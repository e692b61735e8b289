/*
 * Times one run of all recipes, in the order of their names, whether or not their sources have
 * changed.
 */
using System.Diagnostics;

namespace Forge.Figures;

sealed class ContentFromNothing : Figure
{
    public override string Name => "content: all of it from nothing";
    public override string Budget => "60 s";

    public override string Measure()
    {
        // Deleted before the watch starts, so this is not timed.
        Storage.Delete(Recipes.Pictures.ListOfSources);
        var watch = Stopwatch.StartNew();
        foreach (var recipe in Types.OneOfEach<Recipe>().OrderBy(recipe => recipe.Name, StringComparer.Ordinal)) recipe.Make();
        return $"{watch.Elapsed.TotalSeconds:0.0} s";
    }
}
