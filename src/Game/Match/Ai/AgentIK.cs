namespace Game.Match.Ai;

/// <summary>Bends a footballer's body towards the play: his eyes follow the ball, his foot meets it, his hands hold off an opponent.</summary>
public sealed class AgentIK : Component
{
    public bool UseShootIk { get; set; }
    public bool RightLegIk { get; set; }

    public void ShootIk(bool rightLeg) => (RightLegIk, UseShootIk) = (rightLeg, true);
    public void DisableShootIK() => UseShootIk = false;
    public void UseRightHandIK(SceneObject target) { }
    public void UseLeftHandIK(SceneObject target) { }
    public void StopRightHandIK() { }
    public void StopLeftHandIK() { }
    public void UseRightElbowIK(SceneObject target) { }
    public void UseLeftElbowIK(SceneObject target) { }
    public void StopRightElbowIK() { }
    public void StopLeftElbowIK() { }
    public void StopArmsIK() { }
    public void StartMoveWithBallIK() { }
    public void StopMovewithBallIK() { }
}
