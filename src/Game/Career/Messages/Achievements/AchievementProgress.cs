namespace Game.Career.Messages;

/// <summary>How far the player is with an achievement.</summary>
public sealed class AchievementProgress(int id, int currentStep, bool completed, bool collected, bool finished)
{
    public int m_ID = id, m_currentStep = currentStep;
    public bool m_completed = completed, m_collected = collected, m_finished = finished;
}
