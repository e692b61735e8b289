namespace Game.Match.Core;

/// <summary>
/// What the code must know of the footballers' animations: names of parameters, how many variations there are, and when and where the ball
/// is touched.
/// </summary>
public static partial class SCValues
{
    // Parameters and curves of the footballers' animation machine
    public const string ANIM_VELOCITY = "Velocity", ANIM_DIR_X = "Direction X", ANIM_DIR_Z = "Direction Z", ANIM_ANGLE = "Angle",
        ANIM_BALLCONTROL = "BallControl", ANIM_HEIGHT = "Height", ANIM_SHOOT = "Shoot", ANIM_SHOOT_POWER = "ShootPower",
        ANIM_CELEBRATION = "Celebration", ANIM_RAGE = "Rage", ANIM_WALL = "Wall", ANIM_WALL_VARIATION = "WallVariation",
        ANIM_JUMP = "Jump", ANIM_VDIR = "ShootVDir", ANIM_HDIR = "ShootHDir", ANIM_CVARIATION = "CelebrationVariation",
        ANIM_SHOOT_FREEKICK = "ShootFreekick", ANIM_SHOOT_CORNER = "ShootCorner", ANIM_SHOOT_PENALTY = "ShootPenalty",
        ANIM_SHOOT_TRAINING = "ShootTraining", ANIM_SHOOT_VARIATION = "ShootVariation", ANIM_MIRROR = "Mirror",
        ANIM_FRONTAL_TACKLE = "FrontalTackle", ANIM_LATERAL_TACKLE = "LateralTackle", ANIM_TACKLE_VARIATION = "TackleVariation",
        ANIM_PUSH = "Push", ANIM_FALL = "Fall", ANIM_JUMP_TACKLE = "TackleJump", ANIM_MOVE_WITH_BALL = "MoveWithBall",
        ANIM_CONTROL_EVENT = "ControlEvent", ANIM_CHASING_BALL = "ChasingBall", ANIM_WAITING_BALL = "WaitingBall",
        ANIM_CHANGE_DIRECTION = "ChangeDirection", MOVE = "Move", ANIM_HEAD_IK = "HeadIK", ANIM_BALL_SOUND = "BallSound";

    public const string NET_INSIDE_COLLIDER = "NetInsideCollider";

    // How many variations of an animation there are
    public const int CELEBRATION_COUNT = 15, RAGE_COUNT = 7, FRONTAL_TACKLE_COUNT = 3, LATERAL_TACKLE_COUNT = 1;
    public const float VELOCITY_RESTORATION_MULTIPLIER = 0.75f;
}
