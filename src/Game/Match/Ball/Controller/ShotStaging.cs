using GoalShootType = Game.Match.Ball.BallController.GoalShootType;

namespace Game.Match.Ball;

/// <summary>How a kick is shown: the better a shot at goal is aimed, the closer the camera follows it and the slower time runs.</summary>
sealed class ShotStaging(List<Collider> accurateVolumes, List<Collider> topCornerVolumes)
{
    /// <summary>Time scales for the second half of a shot's flight.</summary>
    const float FineShotPace = 0.25f, PlainShotPace = 0.75f;
    /// <summary>Real seconds in which time slows down, and in which it recovers.</summary>
    const float SlowingSeconds = 0.1f, PathEndRecoverySeconds = 0.2f, ContactRecoverySeconds = 0.66f;

    bool m_useShootCamera;

    public GoalShootType GoalShoot { get; private set; }

    bool IsFineShot => GoalShoot != GoalShootType.NONE;

    public void Reset() => GoalShoot = GoalShootType.NONE;

    /// <param name="canOnlyShoot">Whoever rolls the ball from here means to score as well, and wants to see the goal.</param>
    public void Judge(PlannedKick kick, bool canOnlyShoot)
    {
        var isAimedAtGoal = kick is { Mode: SwipeMode.Shoot, IsBad: false };
        if (isAimedAtGoal) CheckGoalShoot(kick.Target);
        m_useShootCamera = isAimedAtGoal || canOnlyShoot;
    }

    void CheckGoalShoot(Vector3 pos)
    {
        if (topCornerVolumes.Exists(volume => volume.Bounds.Contains(pos))) GoalShoot = GoalShootType.TOP_CORNER_SHOT;
        else if (accurateVolumes.Exists(volume => volume.Bounds.Contains(pos))) GoalShoot = GoalShootType.ACCURATE_SHOT;
    }

    public IEnumerator<Wait> FollowCameraConfigureNormal(bool badShoot)
    {
        yield return Wait.EndOfFrame;
        ZVCamera.Instance.FollowBallMode(m_useShootCamera, IsFineShot, badShoot);
    }

    public static IEnumerator<Wait> FollowCameraConfigureNoTimeFreeze()
    {
        yield return Wait.EndOfFrame;
        ZVCamera.Instance.FollowBallMode(shoot: false, specialShoot: false, badShoot: true);
    }

    public void OnPathHalf()
    {
        if (VuruduCore.SkipSlowmo) return;
        if (IsFineShot || m_useShootCamera) TimeScaleHelper.Instance.Slomo(IsFineShot ? FineShotPace : PlainShotPace, SlowingSeconds);
    }

    public void OnPathFinishing()
    {
        if (IsFineShot) TimeScaleHelper.Instance.Slomo(FineShotPace, SlowingSeconds);
    }

    public static void OnPathFinished() => EndSlowMotion(PathEndRecoverySeconds);

    /// <summary>The ball has hit a post or a footballer.</summary>
    public void OnHardContact()
    {
        if (m_useShootCamera) EndSlowMotion(ContactRecoverySeconds);
    }

    static void EndSlowMotion(float realSeconds) => TimeScaleHelper.Instance.Slomo(TimeScaleHelper.Instance.TimeOnScale, realSeconds);
}
