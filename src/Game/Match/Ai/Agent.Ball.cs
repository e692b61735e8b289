namespace Game.Match.Ai;

/// <summary>What he does with the ball.</summary>
public sealed partial class Agent
{
    /// <summary>Which animation his set piece has.</summary>
    public int SpecialShootValue { get; private set; }
    public ActionPoint.ShotType SpecialShootType { get; private set; }

    public void SetAsStartAgent() { }
    public void BallControl(float height, BallControlMode controlMode) { }
    public void ExecuteActionPoint(ActionPoint actionPoint) { }
    public void ExecuteControlPoint(ControlPoint controlPoint) { }
    public void Shoot() { }
    public void SetUpSpecialShoot(ActionPoint actionPoint) { }
    public void AutoPlayShoot() { }
    public void AutoPlayInterceptionShoot() { }
    public void Offside() { }
    public void DefenderShootSequenceEnd() { }
}
