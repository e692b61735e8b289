namespace Game.Match.Core;

/// <summary>Counts down the real seconds for which a retry is offered, except while it is paused or the window is minimised.</summary>
sealed class RetryCountdown
{
    /// <summary>Real time at which it began, moved on by the time that it has stood still.</summary>
    float m_timeStartTimeOut;
    /// <summary>The window was minimised at some moment since the last frame.</summary>
    bool m_applicationPaused;
    bool isMinimised;

    public float Seconds { get; set; } = 2;
    public bool IsPaused { get; set; }
    public bool IsOver => Clock.Real > m_timeStartTimeOut + Seconds;
    /// <summary>1 at the start, 0 at the end, and below that afterwards.</summary>
    public float ShareLeft => Seconds > 0 ? (m_timeStartTimeOut + Seconds - Clock.Real) / Seconds : 0;

    public void Restart() => m_timeStartTimeOut = Clock.Real;
    public void RunOut() => m_timeStartTimeOut = Clock.Real - Seconds;

    /// <summary>Call it after each frame, with the real time since the last.</summary>
    /// <param name="stoodStill">The match has left out frames meanwhile, as while it is asked whether to leave it.</param>
    public void Pass(float realSeconds, bool stoodStill)
    {
        if (m_applicationPaused || IsPaused || stoodStill) m_timeStartTimeOut += realSeconds;
        m_applicationPaused = isMinimised;
        m_timeStartTimeOut = Math.Min(m_timeStartTimeOut, Clock.Real);
    }

    /// <summary>A minimised window does not use up the offer, whether frames go on meanwhile or not.</summary>
    public void OnApplicationPause(bool paused, bool isOffered)
    {
        isMinimised = paused;
        if (paused && isOffered) m_applicationPaused = true;
    }
}
