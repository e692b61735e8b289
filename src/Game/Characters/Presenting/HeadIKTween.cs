namespace Game.Characters;

/// <summary>While it is on, a footballer turns head and chest to the camera. Disable lets him turn back first.</summary>
public sealed class HeadIKTween : Component
{
    public float HeadWeightTarget = 1, BodyWeightTarget = 0.4f;
    /// <summary>Game seconds.</summary>
    public float Duration = 0.5f, InitDelay;
    public float HeadWeight, BodyWeight;

    protected override void Created() => Get<Animator>().SettingGoals += LookAtCamera;

    protected override void Enabled()
    {
        StopRoutines();
        Run(Tween(HeadWeightTarget, BodyWeightTarget, InitDelay));
    }

    public void Disable()
    {
        StopRoutines();
        Run(Tween(0, 0, delay: 0));
        Run(SwitchOffLater());
    }

    IEnumerator<Wait> Tween(float head, float body, float delay)
    {
        var (headBefore, bodyBefore) = (HeadWeight, BodyWeight);
        if (delay > 0) yield return Wait.GameSeconds(delay);
        for (var t = 0f; t < 1; t += Clock.Frame / Duration)
        {
            HeadWeight = KMath.EasedLerp(headBefore, head, t, EasingType.SinInOut);
            BodyWeight = KMath.EasedLerp(bodyBefore, body, t, EasingType.SinInOut);
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> SwitchOffLater()
    {
        yield return Wait.GameSeconds(Duration);
        IsEnabled = false;
    }

    void LookAtCamera(BodyGoals goals)
    {
        if (!IsEnabled || Camera.MainOrNone is not { } camera) return;
        (goals.LookAt, goals.Look, goals.HeadShare, goals.BodyShare) = (camera.Object.Position, 1, HeadWeight, BodyWeight);
    }
}
