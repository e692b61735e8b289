using static Game.Match.Flow.SoundTags;

namespace Game.Match.Flow;

/// <summary>The training: no crowd, and every touch of the ball at full volume.</summary>
public sealed partial class VuruduCoreSounds
{
    bool isGroundHeard;

    void ListenToTraining()
    {
        subscriptions.Add(SCEventTypes.LoadingFinished, OnTrainingLoaded);
        subscriptions.Add(SCEventTypes.MatchLoadingFinished, OnOtherScenesLoaded);
        subscriptions.Add(SCEventTypes.BallLaunched, () => Knock(Sfx.Shot));
        subscriptions.Add(SCEventTypes.BallCollidedPost, () => Knock(Sfx.Post));
        subscriptions.Add(SCEventTypes.TargetHit, () => Knock(Sfx.TrainingTarget));
        subscriptions.Add(SCEventTypes.BallCollidedTrainingWall, () => Knock(Sfx.Post));
        subscriptions.Add(SCEventTypes.BallCollidedTrainingBarrier, () => Knock(Sfx.Post, lowestPitch: 1, highestPitch: 1.2f));
        subscriptions.Add(SCEventTypes.BallCollidedNet, () => Knock(Sfx.GoalNet));
    }

    /// <summary>Every drill raises this event, so the sound of the training ground must not be started twice.</summary>
    void OnTrainingLoaded()
    {
        if (!VuruduCore.IsTraining || isGroundHeard) return;
        isGroundHeard = true;
        Sounds.PlaySound(SoundBus.Amb, First(Amb.TrainingBackgroundLoop), loop: true, volume: 0);
        FadeTrainingGround(1);
    }

    void OnOtherScenesLoaded()
    {
        if (VuruduCore.IsTraining) return;
        isGroundHeard = false;
        FadeTrainingGround(0);
    }

    static void FadeTrainingGround(float volume)
    {
        if (First(Amb.TrainingBackgroundLoop) is { } ground) Sounds.FadeClip(ground, fadeDuration: 1, volume, delay: 0, Easing);
    }
}
