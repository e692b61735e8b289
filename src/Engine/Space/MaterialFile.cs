using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Engine.Space;

/// <summary>Reads the materials that all scenes share: a name, a shader, and values by the names that the shader gives them.</summary>
public static class MaterialFile
{
    static readonly string[] ownAttributes = ["name", "shader", "order"];

    public static void Read(string file)
    {
        foreach (var element in XDocument.Load(file, LoadOptions.SetLineInfo).Root!.Elements())
        {
            try { Material.Know(Read(element)); }
            catch (ContentException error) { throw new ContentException($"{file}:{((IXmlLineInfo)element).LineNumber}: {error.Message}"); }
        }
    }

    static Material Read(XElement element)
    {
        var material = new Material(Needed("shader")) { Name = Needed("name"), Order = (int?)element.Attribute("order") ?? 0 };
        var known = ShaderSource.ValuesOf(material.Shader).ToDictionary(value => value.Name);
        foreach (var attribute in element.Attributes().ExceptBy(ownAttributes, attribute => attribute.Name.LocalName))
        {
            var name = attribute.Name.LocalName;
            if (!known.TryGetValue(name, out var uniform))
                throw ContentException.Unknown($"value of the shader {material.Shader}", name, known.Keys);
            if (!uniform.IsTexture) material.Set(name, Value(attribute.Value));
            else if (attribute.Value.StartsWith('_')) material.Follow(name, attribute.Value);
            else material.Set(name, Texture.Find(attribute.Value));
        }
        return material;

        string Needed(string name) => (string?)element.Attribute(name) ?? throw new ContentException($"the material has no {name}");
    }

    /// <summary>A colour such as "#C8202C", or up to four numbers.</summary>
    static Vector4 Value(string text)
    {
        if (text.StartsWith('#') && SKColor.TryParse(text, out var color)) return Material.PartsOf(color);
        var numbers = text.Split(' ').Select(Number).ToArray();
        if (numbers.Length > 4 || numbers.Any(float.IsNaN))
            throw new ContentException($"'{text}' is neither a colour such as #C8202C nor up to four numbers");
        return new(numbers[0], numbers.ElementAtOrDefault(1), numbers.ElementAtOrDefault(2), numbers.ElementAtOrDefault(3));
    }

    static float Number(string word) => float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : float.NaN;
}
