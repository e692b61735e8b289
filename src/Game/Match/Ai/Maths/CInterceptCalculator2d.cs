namespace Game.Match.Ai;

/// <summary>
/// Finds where and when a chaser at top speed meets a runner in a straight line. It calculates when a result is first read.
/// </summary>
public sealed class CInterceptCalculator2d
{
    SVector2d m_chaserPosition = SVector2d.NotAVector, m_runnerPosition = SVector2d.NotAVector, m_runnerVelocity = SVector2d.NotAVector;
    double m_chaserSpeed = double.NaN;

    bool m_calculationPerformed, m_interceptionPossible;
    SVector2d m_chaserVelocity = SVector2d.NotAVector, m_interceptionPosition = SVector2d.NotAVector;
    double m_timeToInterception = double.NaN;

    public SVector2d ChaserPosition { get => m_chaserPosition; set { ClearResults(); m_chaserPosition = value; } }
    public double ChaserSpeed { get => m_chaserSpeed; set { ClearResults(); m_chaserSpeed = value; } }
    public SVector2d RunnerPosition { get => m_runnerPosition; set { ClearResults(); m_runnerPosition = value; } }
    public SVector2d RunnerVelocity { get => m_runnerVelocity; set { ClearResults(); m_runnerVelocity = value; } }

    public bool InterceptionPossible { get { SetResults(); return m_interceptionPossible; } }
    public SVector2d InterceptionPoint { get { SetResults(); return m_interceptionPosition; } }
    public SVector2d ChaserVelocity { get { SetResults(); return m_chaserVelocity; } }
    /// <summary>Seconds.</summary>
    public double TimeToInterception { get { SetResults(); return m_timeToInterception; } }

    public bool HasValidInputs =>
        m_chaserPosition.IsAVector && m_runnerPosition.IsAVector && m_runnerVelocity.IsAVector && double.IsFinite(m_chaserSpeed);

    public void ClearResults()
    {
        m_interceptionPossible = m_calculationPerformed = false;
        m_chaserVelocity = m_interceptionPosition = SVector2d.NotAVector;
        m_timeToInterception = double.NaN;
    }

    public void SetResults()
    {
        if (m_calculationPerformed) return;
        ClearResults();
        m_calculationPerformed = true;
        if (!HasValidInputs) return;
        if (m_chaserPosition.AreSame(m_runnerPosition)) Meet(0, m_chaserPosition, SVector2d.Zero);
        else if (m_chaserSpeed > 0 && MeetingTime() is { } time)
        {
            var point = m_runnerPosition + m_runnerVelocity * time;
            Meet(time, point, (point - m_chaserPosition) / time);
        }
    }

    void Meet(double time, SVector2d point, SVector2d velocity)
    {
        m_interceptionPossible = true;
        m_timeToInterception = time;
        m_interceptionPosition = point;
        m_chaserVelocity = velocity;
    }

    /// <summary>The earliest moment at which both can be at the same place, or none.</summary>
    double? MeetingTime()
    {
        var between = m_chaserPosition - m_runnerPosition;
        var runnerSpeed = m_runnerVelocity.Length;
        if (CMath.IsClose(runnerSpeed, 0)) return between.Length / m_chaserSpeed;
        var a = m_chaserSpeed * m_chaserSpeed - runnerSpeed * runnerSpeed;
        var b = 2 * between.Dot(m_runnerVelocity);
        if (!CMath.QuadraticSolver(a, b, -between.LengthSquared, out var t1, out var t2) || t1 < 0 && t2 < 0) return null;
        return t1 > 0 && t2 > 0 ? Math.Min(t1, t2) : Math.Max(t1, t2);
    }
}
