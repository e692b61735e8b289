namespace Game.Match.Ball;

/// <summary>What the goalkeeper's body can be told to do, in terms of the parameters of his animation machine.</summary>
sealed class KeeperAnimation(Animator animator)
{
    const string StandingState = "ParadoSinBalon";
    const int PenaltyVariations = 3;
    /// <summary>From the start of a dive until he lies on the grass.</summary>
    const float LandingSeconds = 1.05f;

    static readonly string[] resetParameters =
    [
        "DirectionX", "DirectionZ", "Speed", "Distancia", "Altura", "Mirror", "SalidaPortero",
        "LanzarParada", "CogerSalida", "GolEncajado", "BalonSuelto", "Penalty",
    ];

    // These are used in every beat, so they are looked up only once.
    readonly int directionX = animator.Machine.Parameter("DirectionX"), directionZ = animator.Machine.Parameter("DirectionZ");
    readonly int speed = animator.Machine.Parameter("Speed"), mirror = animator.Machine.Parameter("Mirror");
    readonly int salidaPortero = animator.Machine.Parameter("SalidaPortero");

    /// <summary>The save goes to his left.</summary>
    public bool IsMirrored => animator[mirror] != 0;

    /// <summary>He is in the middle of a dive, and not on the grass yet.</summary>
    public bool IsInTheAir => animator.StateName() is "DiveCatch" or "Parry" && animator.SecondsInState() < LandingSeconds;

    /// <summary>Seen from his object.</summary>
    public Matrix4x4 PoseOf(Bone bone) => animator.Bones[(int)bone];

    public void Reset()
    {
        animator.RootMotion = true;
        foreach (var parameter in resetParameters) animator[parameter] = 0;
        StandUp();
    }

    public void StandUp()
    {
        animator.InSteps = false;
        animator.Play(StandingState);
    }

    /// <param name="pace">0 to 1.</param>
    public void Walk(float right, float forward, float pace)
    {
        animator[directionX] = right;
        animator[directionZ] = forward;
        SetPace(pace);
    }

    public void SetPace(float pace) => animator[speed] = pace;

    public void RunOut()
    {
        animator[salidaPortero] = 1;
        SetPace(1);
    }

    public void Stop()
    {
        animator[salidaPortero] = 0;
        Walk(0, 0, pace: 0);
    }

    /// <summary>Chooses the save for a ball at a place, as seen from him.</summary>
    public void AimDive(Vector3 local)
    {
        animator["Altura"] = local.Y;
        animator["Distancia"] = MathF.Abs(local.X);
        animator[mirror] = local.X < 0 ? 1 : 0;
    }

    /// <summary>Until he stands up he moves in physics steps, as the ball does, so that no frame rate makes him late.</summary>
    public void KeepStepWithBall() => animator.InSteps = true;

    public void Dive()
    {
        animator.Fire("LanzarParada");
        SetPace(0);
    }

    /// <summary>He bends down for a ball that he has run out for.</summary>
    public void Gather() => animator.Fire("CogerSalida");
    public void Concede() => animator.Fire("GolEncajado");

    public void WaitForPenalty()
    {
        animator["PenaltyVariation"] = Dice.Whole(0, PenaltyVariations);
        animator.Fire("Penalty");
    }
}
