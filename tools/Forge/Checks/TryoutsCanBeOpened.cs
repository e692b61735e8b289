namespace Forge.Checks;

/// <summary>The start list offers only scenes that are there, with texts that are there.</summary>
sealed class TryoutsCanBeOpened : Check
{
    public override IEnumerable<string> Faults()
    {
        try
        {
            var tryouts = Tryouts.All;
            foreach (var scene in tryouts.Others.Select(tryout => tryout.Scene).Prepend(tryouts.Match)) Scenes.Check(scene);
            var keys = tryouts.Others.SelectMany(tryout => new[] { tryout.Title, tryout.Note });
            return keys.Where(key => !Texts.Has(key)).Select(key => $"Tryouts.json: the text {key} is missing");
        }
        catch (ContentException error) { return [$"Tryouts.json: {error.Message}"]; }
    }
}
