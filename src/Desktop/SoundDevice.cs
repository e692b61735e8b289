using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>The sound card. It asks the engine's speakers for their samples from a thread of its own, so a slow frame leaves no gap.
/// On a machine without one the game is silent and otherwise the same.</summary>
sealed unsafe class SoundDevice : IDisposable
{
    const uint Bits = 32, Channels = 2;
    /// <summary>Samples that are mixed ahead: a fiftieth of a second, which is not felt between a kick and its sound.</summary>
    const int BlockSamples = 1024;
    /// <summary>The library plays a stream that is in the middle this much quieter than it is.</summary>
    const float CentreGain = 0.6875f;

    readonly Raylib_cs.AudioStream stream;

    public SoundDevice()
    {
        if (OperatingSystem.IsLinux()) HushAlsa();
        InitAudioDevice();
        if (!IsAudioDeviceReady())
        {
            Log.Write("SOUND", $"There is no sound: {NativeLog.LastWarning}", LogLevel.Warning);
            return;
        }
        Speakers.AreOn = true;
        SetAudioStreamBufferSizeDefault(BlockSamples);
        stream = LoadAudioStream(Speakers.Rate, Bits, Channels);
        SetAudioStreamCallback(stream, &Fill);
        SetAudioStreamVolume(stream, 1 / CentreGain);
        PlayAudioStream(stream);
        Window.Minimised += () => SetMasterVolume(0);
        Window.Restored += () => SetMasterVolume(1);
    }

    /// <summary>Where there is no card, Linux's sound library prints thirty lines about it. Our one line in the log is enough.</summary>
    static void HushAlsa()
    {
        if (!NativeLibrary.TryLoad("libasound.so.2", out var alsa)) return;
        if (!NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler)) return;
        ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore() { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* samples, uint count) => Speakers.Fill(new(samples, (int)count));

    public void Dispose()
    {
        if (!IsAudioDeviceReady()) return;
        UnloadAudioStream(stream);
        CloseAudioDevice();
        Speakers.AreOn = false;
    }
}
