namespace Forge.Synth;

/// <summary>One sound of a recipe: its name, how loud its file is in LUFS, and how it is made.</summary>
sealed record Take(string Name, double Lufs, Func<Mix> Make);

/// <summary>
/// Makes a group of sounds. Each is levelled, packed, and then measured as the game will hear it: one that is off fails the build.
/// </summary>
abstract class SoundRecipe : Recipe
{
    protected const string Band = "tools/Forge/Synth/Band", Crowd = "tools/Forge/Synth/Crowd", Pitchside = "tools/Forge/Synth/Pitchside";

    /// <summary>The folders of the synthesiser that it plays on, beside the studio that all use.</summary>
    protected abstract string[] Uses { get; }
    protected abstract Take[] Takes { get; }

    string OwnFile => $"tools/Forge/Recipes/Sounds/{Name}.cs";
    public override IEnumerable<string> Sources => [OwnFile, "tools/Forge/Synth/Studio", "src/Engine/Core/DiceCup.cs", .. Uses];

    public override void Make()
    {
        // A sound that was renamed must not live on under its old name.
        var folder = Content.PathOfMade($"sounds/{Name}");
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        var faults = Takes.AsParallel().SelectMany(take => Record(take, folder)).ToList();
        if (faults.Count > 0) throw new ContentException($"{OwnFile}:1: {string.Join("; ", faults)}");
    }

    /// <summary>Returns what is wrong with the result.</summary>
    public static List<string> Record(Take take, string folder)
    {
        var mix = take.Make().Levelled(take.Lufs);
        var file = PackedSound.Pack(mix);
        Storage.WriteSafely(Path.Combine(folder, $"{take.Name}.qoa"), file);
        var heard = SoundReport.Of(PackedSound.Unpack(file, mix.Loops));
        return [.. heard.Faults(take.Lufs).Select(fault => $"the sound '{take.Name}' {fault}")];
    }
}
