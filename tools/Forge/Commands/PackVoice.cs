using System.Runtime.InteropServices;
using Forge.Synth;

namespace Forge.Commands;

/// <summary>The last step of tools/narrator/narrate: spoken lines pass the same levelling, packing and check as all other sounds.</summary>
sealed class PackVoice : Command
{
    const double Lufs = -16;
    /// <summary>He sits in a small booth, which rings this long after his last word.</summary>
    const double BoothSeconds = 0.12, BoothShare = 0.05;

    public override string Name => "pack-voice";
    public override string Options => "FOLDER";
    public override string What => "packs the narrator's lines from a folder of bare samples; tools/narrator/narrate calls it";

    public override int Run(Arguments arguments)
    {
        if (arguments.Plain is not [var folder] || !Directory.Exists(folder))
            throw new ContentException("a folder of .raw files is needed");
        var faults = Directory.EnumerateFiles(folder, "*.raw")
            .Select(file => new Take(Path.GetFileNameWithoutExtension(file), Lufs, () => InBooth(file)))
            .SelectMany(take => SoundRecipe.Record(take, Content.PathOf("sounds/voice")))
            .ToList();
        faults.ForEach(Console.Error.WriteLine);
        return faults.Count == 0 ? 0 : 1;
    }

    static Mix InBooth(string file)
    {
        var spoken = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(file)).ToArray();
        var line = new Mix(spoken.Length / (double)Wave.Rate + BoothSeconds).Add(spoken).In(Room.Small, BoothShare).FadingOut(BoothSeconds);
        // One channel is enough for a voice, at half the size.
        line.Left.CopyTo(line.Right);
        return line;
    }
}
