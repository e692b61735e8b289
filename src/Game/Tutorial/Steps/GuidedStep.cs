using static Game.Services.AnalyticsMNG;
using static Game.Tutorial.TutorialManager;

namespace Game.Tutorial;

/// <summary>
/// One step of the tutorial in the menu. Its handler does what the sub-step asks for, and has a click or a notification call it again.
/// </summary>
abstract class GuidedStep : Component
{
    protected static TutorialManager Tutorial => TutorialManager.Instance;
    protected static Menu_Production_LS Hub => Menu_Production_LS.Instance;
    protected static MainNavigationGUI Navigation => Hub.MainNavigationGUI;
    protected static GuidePanel Copies => GuidePanel.Instance;
    protected static Guide Guide => Copies.Guide;
    protected static Signal MenuLoaded => ZVGameManager.Instance.OnMenuLoadCallback;

    protected static int Progress { get => Tutorial.m_currentStepProgress; set => Tutorial.m_currentStepProgress = value; }

    public abstract void Handle();

    protected static void Landmark(FtueStepts landmark) => AnalyticsMNG.Instance.FtueLandmark(landmark);

    /// <summary>Has the guide speak, and locks the screen until she has appeared.</summary>
    protected static void Say(int side, int height, string key, bool dark = true)
    {
        Guide.ShowTutoGirl(side, height, Texts.Get(key), helpDelay, dark);
        Tutorial.LockScreen(helpDelay);
    }

    protected static void LeaveOnTap(float delay, float time, Action? then = null, bool veiled = true) =>
        Guide.Run(Guide.HideTutoGirlOnTap(instant: false, delay, time, then, veiled));

    /// <summary>Sets the sub-step and acts on it at once.</summary>
    protected void GoOnWith(int progress)
    {
        Progress = progress;
        Handle();
    }

    protected void After(Func<bool> condition, Action then) => Run(Await(condition, then));

    static IEnumerator<Wait> Await(Func<bool> condition, Action then)
    {
        yield return Wait.Until(condition);
        then();
    }
}
