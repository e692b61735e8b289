using Forge.Soaking;

namespace Forge.Commands;

sealed class Soak : Command
{
    public override string Name => "soak";
    public override string Options => "[WORD] --swipes COUNT --seed N [--course] [--log TAG,TAG]";
    public override string What => "plays all stored plays, or those with a word in their name, with good and bad swipes; --course tells what happens, --log adds lines of the log";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        var soaking = new PlaySoaker(arguments.Number("seed", 1), arguments.Has("course"), arguments.Text("log")?.Split(',') ?? []);
        var word = arguments.Plain.FirstOrDefault() ?? "";
        soaking.Run(StoredPlay.ReadAll().Where(play => $"{play.Name} {play.Type}".Contains(word, StringComparison.OrdinalIgnoreCase)), arguments.Number("swipes", 10));
        soaking.Report();
        return soaking.Faults.Count == 0 ? 0 : 1;
    }
}
