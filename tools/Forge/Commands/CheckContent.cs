namespace Forge.Commands;

sealed class CheckContent : Command
{
    public override string Name => "check";
    public override string Options => "[--quiet]";
    public override string What => "looks for content that does not hold together";

    public override int Run(Arguments arguments)
    {
        try { GameContent.Read(); }
        catch (Exception error) when (error is ContentException or System.Xml.XmlException or IOException)
        {
            Make.Report(error.Message);
            return 1;
        }
        var faults = Types.OneOfEach<Check>().SelectMany(check => check.Faults()).ToList();
        foreach (var fault in faults) Make.Report(fault);
        if (faults.Count == 0 && !arguments.Has("quiet")) Console.WriteLine("all content holds together");
        return faults.Count == 0 ? 0 : 1;
    }
}
