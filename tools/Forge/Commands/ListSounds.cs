using Forge.Synth;

namespace Forge.Commands;

sealed class ListSounds : Command
{
    public override string Name => "sounds";
    public override string Options => "[WORD] [--wav FOLDER]";
    public override string What => "measures all sounds, or those with a word in their name; --wav writes them for other programs";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        var word = arguments.Plain.FirstOrDefault() ?? "";
        Console.WriteLine($"{"sound",-28}{"seconds",8}{"LUFS",8}{"peak dB",9}");
        foreach (var clip in SoundClip.All.Where(clip => clip.Name.Contains(word)).OrderBy(clip => clip.Name, StringComparer.Ordinal))
        {
            var mix = PackedSound.Unpack(clip.Bytes);
            var report = SoundReport.Of(mix);
            Console.WriteLine($"{clip.Name,-28}{report.Seconds,8:0.0}{report.Lufs,8:0.0}{report.Peak,9:0.0}");
            if (arguments.Text("wav") is not { } folder) continue;
            var samples = mix.Left.Zip(mix.Right, (left, right) => new Vector2(left, right)).ToList();
            WavFile.Write(Path.Combine(folder, $"{clip.Name}.wav"), samples, Wave.Rate);
        }
        return 0;
    }
}
