namespace Game.Match.Ball;

/// <summary>The sector on the grass in which a swipe may end.</summary>
public sealed class ShootZone : Component
{
    public float MinDist { get; set; } = 10;
    public float MaxDist { get; set; } = 40;
    public float Angle { get; set; } = 60;
    public float LowShootDist { get; set; } = 25;

    public void Init(SceneObject t, ActionPoint? ap, bool show, bool useLow, float lowDist, float minDist, float maxDist, float angle) { }
    public void UpdateShootZone(bool show, bool useLow) { }
    public void HideShootZone() => UpdateShootZone(false, true);
    /// <summary>0 outside, 1 where a low shot reaches, 2 beyond.</summary>
    public int CheckPoint(Vector3 point) => 0;
    public int CheckShootPoint(Vector3 point, bool showFeedback, Vector3? forcedPoint) => 0;
    public void StopFeedbackCoroutine() { }
}
