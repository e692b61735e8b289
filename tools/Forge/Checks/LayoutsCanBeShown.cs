namespace Forge.Checks;

/// <summary>Every layout can be made and arranged in each window shape, and no text of it is missing.</summary>
sealed class LayoutsCanBeShown : Check
{
    public override IEnumerable<string> Faults() => Preview.Layouts.Files.Order(StringComparer.Ordinal).SelectMany(Faults);

    static IEnumerable<string> Faults(string layout)
    {
        var faults = new List<string>();
        for (var shape = 0; shape < Preview.UsualShapes; shape++)
            try
            {
                using var preview = new Preview(layout, shape, sample: 0);
                faults.AddRange(preview.Faults.Where(fault => fault.Contains("is missing")));
            }
            catch (ContentException error) { faults.Add(error.Message); }
        return faults.Distinct();
    }
}
