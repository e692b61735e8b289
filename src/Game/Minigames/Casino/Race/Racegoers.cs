namespace Game.Minigames;

/// <summary>The crowd at the races rises as the camera nears the line, and leaps at the finish.</summary>
public sealed class Racegoers : Component
{
    /// <summary>Metres before the line.</summary>
    const float RisingFrom = 110, LeapingFrom = 35;

    Material people = null!;
    SceneObject camera = null!;

    protected override void Started() => (people, camera) = (Get<Model>().Material, Find("../CamaraCarrera"));

    protected override void Frame()
    {
        var left = FinishJudge.Line - camera.LocalPosition.X;
        people.Set("_Mood", Vector3.Max(Vector3.Zero, new(1 - left / RisingFrom, 0.7f * (1 - left / LeapingFrom), 0)));
    }
}
