using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Reads content that is written in XML.</summary>
static class Markup
{
    internal static XElement Read(string file)
    {
        try { return XDocument.Load(file, LoadOptions.SetLineInfo).Root!; }
        catch (XmlException error) { throw new ContentException($"{Path.GetFileName(file)}:{error.LineNumber}: {error.Message}"); }
    }
}
