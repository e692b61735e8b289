using System.Globalization;

namespace Engine.Animation;

/// <summary>
/// Plays one clip after the other on an animator with the machine "stage", for cut scenes. It begins anew whenever it is shown.
/// </summary>
public sealed class Performer : Component
{
    const float FadeSeconds = .3f;

    List<(Clip Clip, float Seconds)> acts = [];

    /// <summary>
    /// Clips with the seconds that each is played for, by default its length: "walk-out 4, handshake, line-up-1". The last one stays.
    /// </summary>
    public string Script
    {
        get;
        set
        {
            acts = [.. value.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(ReadAct)];
            field = value;
            if (IsRunning) Begin();
        }
    } = "";

    static (Clip, float) ReadAct(string act)
    {
        var words = act.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (!MotionLibrary.Clips.TryGetValue(words[0], out var clip))
            throw ContentException.Unknown("clip", words[0], MotionLibrary.Clips.Keys);
        if (words.Length == 1) return (clip, clip.Length);
        return float.TryParse(words[1], CultureInfo.InvariantCulture, out var seconds)
            ? (clip, seconds)
            : throw new ContentException($"'{words[1]}' after the clip '{clip.Name}' is not a number of seconds");
    }

    protected override void Enabled() => Begin();

    void Begin()
    {
        StopRoutines();
        Run(Perform());
    }

    IEnumerator<Wait> Perform()
    {
        var animator = Get<Animator>();
        var fade = 0f;
        foreach (var (clip, seconds) in acts)
        {
            animator.Play(clip.Name, fade: fade);
            fade = FadeSeconds;
            yield return Wait.GameSeconds(seconds);
        }
    }
}
