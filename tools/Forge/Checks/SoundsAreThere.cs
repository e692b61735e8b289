using System.Reflection;
using System.Xml.Linq;

namespace Forge.Checks;

/// <summary>Every sound that a table, a layout, the match or the menus ask for exists.</summary>
sealed class SoundsAreThere : Check
{
    public override IEnumerable<string> Faults()
    {
        try
        {
            var ofMatch = OfTable("amb", typeof(SoundTags.Amb)).Concat(OfTable("sfx", typeof(SoundTags.Sfx)));
            return [.. ofMatch, .. OfTable("voice"), .. OfLayouts(), .. OfMenus()];
        }
        catch (ContentException error) { return [error.Message]; }
    }

    static IEnumerable<string> OfTable(string name, Type? neededTags = null)
    {
        var table = TaggedSoundDataModel.Read(name);
        foreach (var sound in table.Sounds.Where(sound => SoundClip.FindOrNone(sound.AssetName) is null))
            yield return $"{sound.Place}: there is no sound '{sound.AssetName}'";
        foreach (var tag in (neededTags?.GetFields() ?? []).Select(field => $"{field.GetRawConstantValue()}").Except(table.Tags))
            yield return $"{Content.PathOf($"sounds/{name}.csv")}:1: the match asks for the tag '{tag}', which no sound has";
    }

    static IEnumerable<string> OfLayouts() =>
        from file in Directory.EnumerateFiles(Content.PathOf("layouts"), "*.xml", SearchOption.AllDirectories)
        from sound in XDocument.Load(file, LoadOptions.SetLineInfo).Descendants().Attributes("sound")
        where sound.Value != SoundMNG.NoSound && SoundClip.FindOrNone(sound.Value) is null
        select $"{PlaceOf(sound, file)}: there is no sound '{sound.Value}'";

    /// <summary>That the named ones exist is found when the scene is made; here, that none is left out.</summary>
    static IEnumerable<string> OfMenus()
    {
        var file = Content.PathOf("scenes/global/Global_Sound.xml");
        var manager = XDocument.Load(file, LoadOptions.SetLineInfo).Descendants(nameof(SoundMNG)).Single();
        return typeof(SoundMNG).GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Where(field => field.FieldType == typeof(SoundClip))
            .Select(field => field.Name)
            .Except(manager.Attributes().Select(given => given.Name.LocalName), StringComparer.OrdinalIgnoreCase)
            .Select(name => $"{PlaceOf(manager, file)}: no sound is given for {name}");
    }

    static string PlaceOf(System.Xml.IXmlLineInfo node, string file) => $"{file}:{node.LineNumber}";
}
