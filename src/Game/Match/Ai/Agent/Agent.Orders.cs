/*
 * Gives the rest of the game one surface on the agent and passes nearly every call straight to the
 * object that does the work, such as steering, reception, kicks or firstTime. Hardly any state is
 * touched here; only the rotation lock is set directly. Some entries are steps of one action and
 * must come in order, as with a reception or a first-time strike.
 */
using System.Text.Json.Nodes;
using BallPoint = Game.Match.Ball.BallController.BallPoint;

namespace Game.Match.Ai;

// What his tree, his animations and the play ask of him. Each is carried out, and explained, by a class in Abilities.
public sealed partial class Agent
{
    // Running
    public void Move(Vector3 targetPosition, Vector3 lookAtPosition, float moveSpeed, bool changeState, bool restrictedByZone) =>
        steering.Move(targetPosition, lookAtPosition, moveSpeed, changeState, restrictedByZone);
    /// <summary>
    /// Takes an object to look at instead of a fixed place.
    /// </summary>
    public void Move(Vector3 targetPosition, SceneObject lookAtTransform, float moveSpeed, bool changeState, bool restrictedByZone) =>
        steering.Move(targetPosition, lookAtTransform, moveSpeed, changeState, restrictedByZone);
    public void StopAgent() => steering.Stop();
    public void SetSpeed(float value) => steering.SetSpeed(value);
    public void SetForcedLookAtPosition(Vector3 lookAtpos) => steering.SetForcedLookAtPosition(lookAtpos);
    public void SetRotationDirectly(Vector3 lookAtpos) => steering.SetRotationDirectly(lookAtpos);
    public bool CheckTargetReached(float margen) => steering.CheckTargetReached(margen);
    /// <summary>
    /// Two of the three values are floats, so swapping current and target speed would still
    /// compile.
    /// </summary>
    public void RestoreVelocityAfterRewind(float currentSpeed, Vector3 speedDir, float targetSpeed) =>
        steering.RestoreVelocity(currentSpeed, speedDir, targetSpeed);

    // Getting the ball
    public bool IsValidSpeed(float value) => Approach.IsValidSpeed(value);
    public bool IsValidHeight(float value) => BallApproach.IsValidHeight(value);
    public float CalculateSpeedToReachBallPoint(BallPoint ballPoint) => Approach.CalculateSpeedToReachBallPoint(ballPoint);
    public float TurnWithBall => reception.TurnWithBall;
    public void BallControl(float height, BallControlMode controlMode) => reception.Begin(height, controlMode);
    /// <summary>
    /// An animation event, the middle step of a reception: BallControl starts the movement, this is
    /// the touch, and AgentAnimOnBallControlFinished ends it.
    /// </summary>
    public void AgentAnimOnBallControl() => reception.Touch();
    public void AgentAnimOnBallControlFinished() => reception.Finish();

    // The play and its points
    public JsonObject GetJson() => AgentRecord.Write(this);
    /// <summary>
    /// Reads back what GetJson writes, so a change to the record has to be made on both sides of
    /// AgentRecord.
    /// </summary>
    public void SetupFromJson(JsonObject jsonAgent, bool attack) => AgentRecord.Read(jsonAgent, this, attack);
    public void SetAsStartAgent() => points.StartPlay();
    public void ExecuteActionPoint(ActionPoint actionPoint) => points.Execute(actionPoint);
    public void ExecuteControlPoint(ControlPoint controlPoint) => points.Execute(controlPoint);

    // Kicks
    public void Shoot() => kicks.Shoot();
    public ActionPoint.ShotType SpecialShootType => setPiece.SpecialShootType;
    /// <summary>
    /// Hands back an enumerator that the caller must step, for instance through Run; the same goes
    /// for the wind-up of a first-time strike.
    /// </summary>
    public IEnumerator<Wait> SpecialShoot(float delay) => setPiece.SpecialShoot(delay);
    public void AgentAnimEventStopTime() => kicks.Strike();
    public void AgentAnimOnShootFinished() => kicks.Finish();
    /// <summary>
    /// Ordinary and special shots end in the same way, so a change to kicks.Finish reaches both.
    /// </summary>
    public void AgentAnimOnSpecialShootFinished() => kicks.Finish();
    public void OnLockRotationAnimEvent() => LockRotation = true;

    // Balls that he strikes first time
    public InterceptionKickData? CurrentInterceptionKickData => firstTime.Data;
    public bool CheckInterceptionKick(float height, ActionPoint destination) => firstTime.CanAttackerStrike(height, destination);
    /// <summary>
    /// A defender needs only a place to kick towards, where an attacker needs an action point that
    /// allows the strike.
    /// </summary>
    public bool CheckDefenderInterceptionKick(float height, Vector3 point) => firstTime.CanDefenderStrike(height, point);
    /// <summary>
    /// The destination may be null, for a ball that is only to be cleared.
    /// </summary>
    public bool CheckIfPointIsInterceptable(BallPoint point, Vector3 lookAt, ActionPoint? destination) =>
        firstTime.IsPossibleAt(point, lookAt, destination);
    /// <summary>
    /// The result must be checked: after false he has not committed himself, and the steps below
    /// have no new kick to carry out.
    /// </summary>
    public bool InterceptionKickInitialConfig(BallPoint point, Vector3 lookAt, ActionPoint? destination) =>
        firstTime.Commit(point, lookAt, destination);
    public void InterceptionKickChosenAttackerConfig() => firstTime.PrepareBall();
    public IEnumerator<Wait> StartInterceptionKickAnimationAndPositionLerp() => firstTime.WindUp();
    public void InterceptionKickPostConfig(Vector3 interceptPoint, bool allowFly) => firstTime.Strike(interceptPoint, allowFly);

    // Tackles, duels and walls
    public bool IsTackling => tackles.IsTackling;
    public void TryTackle(Agent targetAgent) => tackles.TryTackle(targetAgent);
    public void ForceStandTackle() => tackles.ForceStandTackle();
    public void OnTackleFinished() => tackles.Finish();
    /// <summary>The clip of the sliding tackle calls this by its name.</summary>
    public void AgentAnimLateralTackleHit() => tackles.HitBall();
    /// <summary>
    /// The same stop as StopAgent, without going through tackles.
    /// </summary>
    public void AgentAnimOnTackleJumpFinished() => steering.Stop();
    public void OnFightMinigameSuccess() => fight.OnAttackerWon();
    /// <summary>
    /// Told to both fighters. True means that the attacker pushed the defender over, false that the
    /// defender took the ball.
    /// </summary>
    public void OnFightMinigameFailed(bool hit) => fight.OnAttackerLost(hit);
    public void StartWall() => wallMember.TakePosture();
    public void WallJump() => wallMember.JumpAndLeave();
    internal void RestoreBodyAfterRewind() => wallMember.RestoreBody();
}
