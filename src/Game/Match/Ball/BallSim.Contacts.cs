namespace Game.Match.Ball;

/// <summary>What the ball makes of everything it meets.</summary>
public sealed partial class BallSim
{
    const string ContactTag = "COLLISION";
    /// <summary>The share of its speed that the net leaves the ball.</summary>
    const float NetKeeps = 0.09f;
    /// <summary>Game time in which a ball that hit something must still be scored or brought under control.</summary>
    const float SecondsAfterCollision = 1.33f;
    const float CameraStopSeconds = 0.5f;

    bool swFirstBounceApplied;
    float waitAfterCollisionTime;
    Routine? waiting;

    /// <summary>A goalkeeper's hands take most of the speed and send the rest outwards and up.
    /// Without a share to keep, the ball bounces off him as off a post, to the other side.</summary>
    public float ParryKeeps { get; set; }
    /// <summary>Added outwards, as a share of the speed before the touch.</summary>
    public float ParryOutwards { get; set; }
    /// <summary>Metres a second, added upwards.</summary>
    public float ParryLift { get; set; }

    void OnContact(Contact contact)
    {
        var other = contact.Other.Object;
        var tag = other.Tag;
        if (SimulateFirstBounce)
        {
            if (!FakeFirstBounce(tag, contact)) return;
        }
        else if (MovementMode != BallMovementMode.Init && !m_ballController.IsDone) Meet(other, tag, KMath.RoundVector3(contact.Normal, 1));

        if (tag == TAGS.TAG_NET_COL)
        {
            BallRigidbody.Velocity *= NetKeeps;
            Debugger.Log(ContactTag, $"(isDone -> Colllision with NET {other.Name}");
            RestartWait();
        }
        else if (tag != TAGS.TAG_GROUND)
        {
            Debugger.Log(ContactTag, $"WaitAfter POST or GOALKEEPER {other.Name}");
            RestartWait();
        }
        Report(contact);
    }

    void Report(Contact contact)
    {
        if (MovementMode is not (BallMovementMode.Init or BallMovementMode.Animation)) m_ballController.OnCollision(BallCollider, contact);
    }

    void Meet(SceneObject other, string tag, Vector3 normal)
    {
        BallRigidbody.Velocity = KMath.RoundVector3(BallRigidbody.Velocity, 1);
        if (MovementMode == BallMovementMode.Path) MeetOnPath(other, tag, normal);
        else if (MovementMode != BallMovementMode.Animation) MeetFree(other, tag, normal);
        ApplyFirstBounce(tag);
        m_ballController.SwipeMode = SwipeMode.Default;
    }

    void MeetOnPath(SceneObject other, string tag, Vector3 normal)
    {
        if (!m_ballController.IsLowShoot)
        {
            Debugger.Log(ContactTag, $"Ball Collision with: {other.Name} tag:{tag} PATH");
            m_ballController.BallTarget.StopFollow();
            BallRigidbody.UsesGravity = true;
        }
        if (tag == TAGS.TAG_GROUND)
        {
            // A low ball rolls on along its way.
            if (m_ballController.IsLowShoot) return;
            Debugger.Log(ContactTag, "Collision with GROUND during PATH");
            m_ballController.BallTarget.StopFollow();
            m_ballController.OnPathFinished();
        }
        else if (tag == TAGS.TAG_NET_COL)
        {
            Debugger.Log(ContactTag, "Collision with NET during PATH");
            GetCaughtInNet(normal);
            MovementMode = BallMovementMode.Out;
        }
        else
        {
            Debugger.Log("TAG_BALL", $"Collision with {tag} during PATH");
            RecordHardBounce(tag, normal);
            MovementMode = tag is TAGS.TAG_AGENT or TAGS.TAG_BARRIER ? BallMovementMode.Out : BallMovementMode.Free;
            AIManager.Instance.StopInterceptionCheck();
            AIManager.Instance.StopAllBehaviourTrees();
            if (ZVCamera.Instance.StopOnBallCollision) ZVCamera.Instance.StopSmoothly(CameraStopSeconds, 0);
        }
    }

    void MeetFree(SceneObject other, string tag, Vector3 normal)
    {
        Debugger.Log(ContactTag, $"Ball Collision with: {other.Name} tag:{tag} FREE {velocity}");
        if (tag == TAGS.TAG_GROUND) return;
        if (tag != TAGS.TAG_NET_COL)
        {
            Debugger.Log(ContactTag, $"Colllision with {(tag == TAGS.TAG_POST_COL ? "POST" : "GOALKEEPER")} during FREE");
            return;
        }
        var isGoal = other.Name == "NetInsideCollider";
        Debugger.Log(ContactTag, isGoal ? "Colllision with INSIDE NET during FREE, call GOAL" : "Colllision with NET during FREE");
        GetCaughtInNet(normal);
        MovementMode = isGoal ? BallMovementMode.Goal : BallMovementMode.Out;
        if (isGoal) m_ballController.OnGoal();
    }

    void GetCaughtInNet(Vector3 normal)
    {
        velocity = BallRigidbody.Velocity *= NetKeeps;
        RecordBounce(Vector3.Reflect(velocity, normal));
    }

    void RecordHardBounce(string tag, Vector3 normal)
    {
        var back = Vector3.Reflect(LastBallVelocity, normal);
        if (tag != TAGS.TAG_GOALKEEPER) RecordBounce(back * Restitution);
        else if (ParryKeeps == 0) RecordBounce(back * Restitution * new Vector3(-1, 1, 1));
        else RecordBounce(Parry(back));
    }

    Vector3 Parry(Vector3 back)
    {
        var keeper = AIManager.Instance.EnemyGoalkeeper.OrNone()?.Object.Position ?? Vector3.Zero;
        var outwards = MathF.Sign(Object.Position.X - keeper.X) * ParryOutwards * back.Length();
        return new Vector3(back.X + outwards, MathF.Abs(back.Y) + ParryLift, back.Z) * ParryKeeps;
    }

    void RecordBounce(Vector3 bounce)
    {
        if (LastBounceVel is not null) return;
        LastBounceVel = bounce;
        LastBouncePos = Object.Position;
    }

    /// <summary>The first bounce of a flight is not left to chance: it takes the recorded speed in the next step.</summary>
    void ApplyFirstBounce(string tag)
    {
        if (LastBounceVel is not { } bounce || swFirstBounceApplied) return;
        LastBounceVel = bounce = KMath.RoundVector3(bounce, 1);
        if (LastBouncePos is { } place) LastBouncePos = KMath.RoundVector3(place, 3);
        Throw(bounce);
        Debugger.Log(LogTag, $"Apply FirtstBounce {bounce}");
        if (tag != TAGS.TAG_GROUND) RestartWait();
    }

    void Throw(Vector3 speed)
    {
        BallRigidbody.Halt();
        BallRigidbody.ChangeVelocityNextStep(speed);
        swFirstBounceApplied = true;
    }

    /// <summary>Replays the recorded bounce here. Answers whether the contact is to be handled further.</summary>
    bool FakeFirstBounce(string tag, Contact contact)
    {
        Debugger.Log(ContactTag, $"FAKE COLLISION LastBounceVel: {LastBounceVel} {LastBouncePos}");
        Debugger.Log("BACKENDMNG", $"OnCollisionOnlineFake: LastBounceVel: {LastBounceVel} {LastBouncePos}");
        SimulateFirstBounce = false;
        if (swFirstBounceApplied)
        {
            if (tag == TAGS.TAG_NET_COL)
            {
                BallRigidbody.Velocity *= NetKeeps;
                MovementMode = BallMovementMode.Out;
            }
            Report(contact);
            return true;
        }
        Object.Position = LastBouncePos ?? Object.Position;
        Throw(LastBounceVel ?? Vector3.Zero);
        if (tag is TAGS.TAG_GROUND or TAGS.TAG_NET_COL) return false;
        RestartWait();
        Report(contact);
        return true;
    }

    void OnTrigger(Collider volume)
    {
        if (VuruduCore.IsTraining) OnTrainingTrigger(volume);
        else if (!IsReplayPlaying) OnMatchTrigger(volume.Object.Tag);
    }

    void OnMatchTrigger(string tag)
    {
        if (m_ballController.IsDone && !(MovementMode == BallMovementMode.GoalKeeper && tag == TAGS.TAG_GOAL_TRIGGER)) return;
        if (tag is not (TAGS.TAG_GOAL_TRIGGER or TAGS.TAG_OUT_TRIGGER)) return;
        waiting?.Stop();
        var isGoal = tag == TAGS.TAG_GOAL_TRIGGER;
        MovementMode = isGoal ? BallMovementMode.Goal : BallMovementMode.Out;
        if (isGoal) m_ballController.OnGoal();
        else m_ballController.OnOut();
    }

    void OnTrainingTrigger(Collider volume)
    {
        if (m_ballController.IsDone) return;
        switch (volume.Object.Tag)
        {
            case TAGS.TAG_TRAINING_TARGET:
                volume.GetOrNone<DianasPrefab>()?.PlayAnimation();
                TrainingPlay.Instance.OnTarget();
                break;
            case TAGS.TAG_TRAINING_RING:
                TrainingPlay.Instance.OnRing();
                break;
            case TAGS.TAG_GOAL_TRIGGER:
                StopRoutines();
                MovementMode = BallMovementMode.Goal;
                TrainingPlay.Instance.OnGoal();
                break;
            case TAGS.TAG_OUT_TRIGGER:
                StopRoutines();
                MovementMode = BallMovementMode.Out;
                TrainingPlay.Instance.OnOut();
                break;
        }
    }

    void RestartWait()
    {
        waiting?.Stop();
        waiting = Run(WaitAfterCollision());
    }

    /// <summary>A ball that hit something and comes to nobody ends the play.</summary>
    public IEnumerator<Wait> WaitAfterCollision()
    {
        if (AIManager.Instance.TheChosenOne.OrNone() is { IsControlling: true }) yield break;
        for (waitAfterCollisionTime = SecondsAfterCollision; waitAfterCollisionTime > 0;)
        {
            waitAfterCollisionTime -= Clock.Frame;
            yield return Wait.EndOfFrame;
        }
        if (MovementMode == BallMovementMode.Goal || VuruduCore.IsTraining) yield break;
        MovementMode = BallMovementMode.Out;
        m_ballController.OnOut();
    }
}
