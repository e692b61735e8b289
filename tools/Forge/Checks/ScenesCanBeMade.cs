namespace Forge.Checks;

/// <summary>Every scene and template can be made, so that no player is the first to open a broken one.</summary>
sealed class ScenesCanBeMade : Check
{
    public override IEnumerable<string> Faults()
    {
        foreach (var file in Directory.EnumerateFiles(Content.PathOf("scenes"), "*.xml", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal))
        {
            var fault = "";
            try { Template.Find(Path.GetFileNameWithoutExtension(file)).Try(); }
            catch (ContentException error) { fault = error.Message; }
            catch (System.Xml.XmlException error) { fault = $"{file}:{error.LineNumber}: {error.Message}"; }
            if (fault != "") yield return fault;
        }
    }
}
