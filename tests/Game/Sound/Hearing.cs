namespace Tests.Sound;

/// <summary>What the sound system's sources play at this moment. Short sounds over a main source are seen in the log only.</summary>
static class Hearing
{
    public static List<SoundSource> Sources => [.. SoundSystem.Instance.Object.All<SoundSource>().Where(source => source.IsPlaying)];
    public static List<string> Clips => Sources.ConvertAll(source => source.Clip!.Name);

    /// <summary>The one source whose clip's name begins so.</summary>
    public static SoundSource Of(string name) => Assert.Single(Sources, source => source.Clip!.Name.StartsWith(name));

    /// <summary>The names of the short sounds that a bus has played.</summary>
    public static List<string> ShortSounds(this TestGame game, SoundBus bus) =>
        [.. game.Lines("SOUND").Where(line => line.StartsWith($"PlaySound MAIN {bus} ")).Select(line => line.Split(' ')[^1])];
}
