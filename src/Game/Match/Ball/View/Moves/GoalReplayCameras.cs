namespace Game.Match.Ball;

/// <summary>Hands the picture to one of the cameras that show a goal again. None comes twice while another is still unused.</summary>
public sealed class GoalReplayCameras : CameraMove
{
    readonly List<SceneObject> m_availableCameras = [];
    List<SceneObject> m_replayCameras = [];

    /// <summary>The picture is still that of the camera before.</summary>
    public bool IsCutting { get; private set; }

    protected override void Started()
    {
        m_replayCameras = [.. Find("../GoalReplayCameras").Children];
        Refill();
    }

    /// <summary>Shows the next camera, or hides them all.</summary>
    public void Switch(bool on)
    {
        IsCutting = on;
        if (on)
        {
            Run(ShowReplayCamera());
            return;
        }
        StopRoutines();
        HideAll();
        Refill();
    }

    public void TurnOff()
    {
        foreach (var camera in m_replayCameras) camera.Get<Camera>().IsEnabled = false;
    }

    void HideAll()
    {
        foreach (var camera in m_replayCameras) camera.Active = false;
    }

    void Refill()
    {
        m_availableCameras.Clear();
        m_availableCameras.AddRange(m_replayCameras);
    }

    IEnumerator<Wait> ShowReplayCamera()
    {
        // After two frames everybody is back at the start of the recording.
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        View.Initialized = View.Camera.IsEnabled = false;
        HideAll();
        IsCutting = false;
        if (m_availableCameras.Count > 0)
        {
            Use(Dice.Whole(0, m_availableCameras.Count));
            yield break;
        }
        Debugger.Log(LogTag, "Goal Replay camera logic fail, whats going on?");
        Debugger.Log(LogTag, $"index: 0 | avaibleCameras: 0 | replayCameras {m_replayCameras.Count}");
        Refill();
        if (m_replayCameras.Count > 0) Use(0);
    }

    void Use(int index)
    {
        var chosen = m_availableCameras[index];
        chosen.Active = chosen.Get<Camera>().IsEnabled = true;
        m_availableCameras.RemoveAt(index);
    }
}
