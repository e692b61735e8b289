namespace Game.App;

/// <summary>Archives of the data folder, for the cloud save and the support mail.</summary>
public static class CompressionTools
{
    public static void CompressFolderZip(string folder, string exportLocation) { }
    public static void ExtractZip(string zipFile, string exportLocation) { }
}
