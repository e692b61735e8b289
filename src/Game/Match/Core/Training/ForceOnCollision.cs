namespace Game.Match.Core;

/// <summary>A target that stands until the ball knocks it down.</summary>
public sealed class ForceOnCollision : Component
{
    /// <summary>The share of the ball's velocity that pushes it, from a hit on the grass to one at the height of a head.</summary>
    const float LowPush = 0.1f, HighPush = 2, HeadMetres = 2;
    const float ToppleSeconds = 0.35f, LyingDegrees = 86;
    /// <summary>It counts as down when it faces the sky or the grass within so many degrees.</summary>
    const float DownWithinDegrees = 50, SecondsBeforeTiltCheck = 0.2f, SecondsSparedOfTimeOut = 0.3f;

    [Child(DianasPrefab.Firework)] readonly Particles particles = null!;
    [Child(DianasPrefab.Firework)] readonly KTweenScale tween = null!;
    [Child("Mesh")] readonly SceneObject figure = null!;
    Body rb = null!;

    protected override void Started()
    {
        rb = Get<Body>();
        Get<Collider>().Touched += OnTouched;
    }

    void OnTouched(Contact contact)
    {
        if (contact.Other.Object.Tag != TAGS.TAG_BALL || rb.Motion != BodyMotion.Kinematic) return;
        if (Object.GetOrNone<KTweenPosition>() is { } slide)
        {
            slide.Stop();
            slide.IsEnabled = false;
        }
        (rb.Motion, rb.UsesGravity) = (BodyMotion.Dynamic, true);
        rb.Push(BallSim.LastBallVelocity * KMath.Remap(contact.Point.Y, 0, HeadMetres, LowPush, HighPush), contact.Point);
        Run(Topple());
        BallController.Instance.Ball.MovementMode = BallMovementMode.Goal;
        particles.Object.Position = contact.Point;
        particles.Play();
        tween.Play();
        TrainingPlay.Instance.OnTarget();
    }

    /// <summary>Counts the hit only once the target has fallen. The drills do not use this: they count the touch itself.</summary>
    public IEnumerator<Wait> CheckTilt()
    {
        yield return Wait.RealSeconds(SecondsBeforeTiltCheck);
        for (var left = SCPublicParams.Instance.TrainingTimeOut - SecondsSparedOfTimeOut; left > 0; left -= Clock.Frame)
        {
            if (MathF.Abs(figure.Forward.Y) >= MathF.Cos(float.DegreesToRadians(DownWithinDegrees)))
            {
                BallController.Instance.Ball.MovementMode = BallMovementMode.Goal;
                TrainingPlay.Instance.OnTarget();
                yield break;
            }
            yield return Wait.NextFrame;
        }
    }

    /// <summary>The physics push the target but never rotate it, so it is tipped over here.</summary>
    IEnumerator<Wait> Topple()
    {
        yield return Wait.NextFrame;
        // It must be in no later shot's way.
        Get<Collider>().IsEnabled = false;
        for (var part = 0f; part < 1;)
        {
            part = Math.Min(1, part + Clock.Frame / ToppleSeconds);
            figure.LocalRotation = Turn.Degrees(LyingDegrees * part * part, 0, 0);
            yield return Wait.NextFrame;
        }
    }
}
