namespace Game.Ui.Career;

/// <summary>Turns a tap on one of the footballers into a pick: the camera zooms in on him, and he looks at it.</summary>
/// <remarks>A footballer's name ends with his number from 1. The picker's child of that number is where the camera looks.</remarks>
public sealed class CharacterSelection : Component
{
    public const int Nobody = -1;

    public SceneObject defaultLookAt = null!;
    /// <summary>Where the camera stands without a pick, and with one.</summary>
    public SceneObject GroupView = null!, PortraitView = null!;
    public CharacterSelectionCamera camera = null!;
    /// <summary>The field of view in degrees, with a pick and without.</summary>
    public float ZoomIn = 18, ZoomOut = 60;
    /// <summary>Seconds. The zoom takes timeZoomIn in both directions; timeZoomOut only sets how long the screen waits.</summary>
    public float timeZoomIn = 0.66f, timeZoomOut = 1;

    SceneObject? SelectedCharacter, lastPicked;
    bool m_ignoreInput;

    public int SelectedID { get; private set; } = Nobody;
    public bool running { get; private set; }

    Camera Lens => camera.Get<Camera>();

    public void SetIgnoreInput(bool ignoreInput) => m_ignoreInput = ignoreInput;

    protected override void Frame()
    {
        if (m_ignoreInput || !Touches.Ended || running || SelectedID != Nobody) return;
        var ray = Lens.RayThrough(Touches.First!.Value.Position);
        var hit = PhysicsWorld.Cast(ray.From, ray.Way, Lens.Far, TAGS.LAYER_TOUCH_SWIPE)?.Collider.Object;
        if (hit?.Tag == TAGS.TAG_TOUCH_PASS) Pick(hit.Parent!);
    }

    /// <summary>Whoever was picked before the camera went back.</summary>
    public void PickAgain() => Pick(lastPicked!);

    void Pick(SceneObject character)
    {
        Debugger.Log("TMP", character.Name);
        SelectedCharacter = lastPicked = character;
        character.Get<HeadIKTween>().IsEnabled = true;
        SelectedID = character.Name[^1] - '1';
        Aim(Object.Children[SelectedID], PortraitView, ZoomIn);
        SCEvents.Notify(SCEventTypes.CharacterSelected);
    }

    public void GoBack()
    {
        SelectedID = Nobody;
        SelectedCharacter?.Get<HeadIKTween>().Disable();
        SelectedCharacter = null;
        Aim(defaultLookAt, GroupView, ZoomOut);
    }

    void Aim(SceneObject place, SceneObject from, float fieldOfView)
    {
        (camera.LookAtTarget, camera.Target) = (place, from);
        StopRoutines();
        Run(UpdateFOV(fieldOfView));
    }

    IEnumerator<Wait> UpdateFOV(float target)
    {
        running = true;
        var start = Lens.FieldOfView;
        for (var t = 0f; t < 1;)
        {
            t = Math.Min(1, t + Clock.Frame / timeZoomIn);
            Lens.FieldOfView = KMath.EasedLerp(start, target, t, EasingType.SinInOut);
            yield return Wait.NextFrame;
        }
        running = false;
    }
}
