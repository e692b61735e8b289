using static Game.Match.Flow.SoundTags;

namespace Game.Match.Flow;

/// <summary>The training: no crowd, and every touch of the ball at full volume.</summary>
sealed class TrainingSounds
{
    bool isGroundHeard;

    static SoundClip? Ground => TaggedSoundManager.Instance.GetSoundByTag(SoundBus.Amb, Amb.TrainingBackgroundLoop);

    public void Listen(Subscriptions subscriptions)
    {
        subscriptions.Add(SCEventTypes.LoadingFinished, OnTrainingLoaded);
        subscriptions.Add(SCEventTypes.MatchLoadingFinished, OnOtherScenesLoaded);
        subscriptions.Add(SCEventTypes.BallLaunched, () => VuruduCoreSounds.Knock(Sfx.Shot));
        subscriptions.Add(SCEventTypes.BallCollidedPost, () => VuruduCoreSounds.Knock(Sfx.Post));
        subscriptions.Add(SCEventTypes.TargetHit, () => VuruduCoreSounds.Knock(Sfx.TrainingTarget));
        subscriptions.Add(SCEventTypes.BallCollidedTrainingWall, () => VuruduCoreSounds.Knock(Sfx.Post));
        subscriptions.Add(SCEventTypes.BallCollidedTrainingBarrier,
            () => VuruduCoreSounds.Knock(Sfx.Post, lowestPitch: 1, highestPitch: 1.2f));
        subscriptions.Add(SCEventTypes.BallCollidedNet, () => VuruduCoreSounds.Knock(Sfx.GoalNet));
    }

    /// <summary>Every drill raises this event, so the sound of the training ground must not be started twice.</summary>
    void OnTrainingLoaded()
    {
        if (!VuruduCore.IsTraining || isGroundHeard) return;
        isGroundHeard = true;
        SoundSystem.Instance.PlaySound(SoundBus.Amb, Ground, loop: true, volume: 0);
        FadeGround(1);
    }

    void OnOtherScenesLoaded()
    {
        if (VuruduCore.IsTraining) return;
        isGroundHeard = false;
        FadeGround(0);
    }

    public static void FadeGround(float volume)
    {
        if (Ground is { } ground) SoundSystem.Instance.FadeClip(ground, fadeDuration: 1, volume, delay: 0, VuruduCoreSounds.Easing);
    }
}
