namespace Game.Presentation;

/// <summary>The mix of all buses.</summary>
public sealed partial class SoundSystem
{
    const float Silence = -144;

    /// <summary>1 leaves the music as it is.</summary>
    public void SetMusicVolume(float amount) => AudioMixer["MusicVol"] = LinearToDecibel(amount);
    public void SetSoundVolume(float amount) => AudioMixer["SoundVol"] = LinearToDecibel(amount);

    public static float LinearToDecibel(float linear) => linear == 0 ? Silence : 20 * MathF.Log10(linear);
    public static float DecibelToLinear(float dB) => MathF.Pow(10, dB / 20);

    public MixerSnapshot? GetSnapshot(string name) => AudioMixer.SnapshotOrNone(name);
    public void PlaySnapshot(MixerSnapshot snapshot, float fadeTime) => AudioMixer.MoveTo(snapshot, fadeTime);
}
