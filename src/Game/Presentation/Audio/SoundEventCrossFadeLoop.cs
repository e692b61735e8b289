namespace Game.Presentation;

/// <summary>Clips of a list without end: each begins while the one before fades.</summary>
public sealed class SoundEventCrossFadeLoop(SoundBus bus, string eventId, IReadOnlyList<SoundClip> clips, float duration, float volume, float delay, EasingType easing)
    : SoundEvent(bus, eventId, duration, volume, delay, easing)
{
    public IReadOnlyList<SoundClip> AudioClips { get; } = clips;

    protected override IEnumerator<Wait> PlayCoroutine()
    {
        if (FreeSource is not { } current) yield break;
        PlayClip(current, System.GetRandomClip(AudioClips, null), 0, loop: false);
        for (var fade = new Fade(FadeDuration); fade.GoesOn;)
        {
            current.Volume = FadedIn(fade.Step());
            yield return Wait.NextFrame;
        }
        current.Volume = InitVolume;

        while (true)
        {
            yield return Wait.RealSeconds(UntilNext(current));
            if (FreeSource is not { } next)
            {
                Debugger.Log(SoundSystem.LogTag, $"NO FREE AUDIOSOURCE FOR {EventID}");
                continue;
            }
            PlayClip(next, System.GetRandomClip(AudioClips, current.Clip), 0, loop: false);
            for (var fade = new Fade(FadeDuration); fade.GoesOn;)
            {
                var progress = fade.Step();
                current.Volume = FadedOut(progress);
                next.Volume = FadedIn(progress) * VolumeScalar;
                yield return Wait.NextFrame;
            }
            (next.Volume, current.Volume) = (InitVolume, 0);
            System.StopAudioSource(current);
            RemoveAudioSource(current);
            current = next;
        }
    }

    float UntilNext(SoundSource current)
    {
        const float TooLate = 1;
        var left = current.Clip!.Seconds - current.Position - FadeDuration;
        return left < 0 ? TooLate : left;
    }
}
