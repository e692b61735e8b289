using static Game.Tutorial.TutorialManager;

namespace Game.Tutorial;

/// <summary>The guide of the menu, her balloon, and the veil that takes the click with which the player sends her away.</summary>
public sealed class Guide : Component
{
    const float HideSeconds = 0.6f, UnseenVeil = 0.01f;
    /// <summary>Units of her picture that her balloon covers in an upright window.</summary>
    const float BehindBalloon = 60;
    /// <summary>How far her balloon stands from the middle of a wide window on her side, as a share of its width.</summary>
    const float TowardsHer = 0.12f;

    [Child("Tutorial_Girl_Left")] readonly Widget tutoGirl_Left = null!;
    [Child("Tutorial_Girl_Right")] readonly Widget tutoGirl_Right = null!;
    [Child("Balloon_Tuto_Top")] readonly Widget tutoText_Top = null!;
    [Child("Balloon_Tuto_Middle")] readonly Widget tutoText_Middle = null!;
    [Child("Balloon_Tuto_Bottom")] readonly Widget tutoText_Bottom = null!;
    [Child("Base_Collider")] readonly Widget tutoGirl_Collider = null!;

    Widget activeTextBalloon = null!;
    bool tutoGirlHiding;
    /// <summary>Counts what she has said, so that a wait for a click ends with the words that it belongs to.</summary>
    int speech;
    /// <summary>In real seconds.</summary>
    float appearsAt;

    /// <summary>The last line of words that a click ends.</summary>
    public static string Prompt => $"\n\n[EE3A5C]{Texts.Get("K_Tutorial_TapToContinue")}[-]";

    public bool IsShown => activeTextBalloon.Active && !tutoGirlHiding;
    Widget[] Parts => field ??= [tutoGirl_Left, tutoGirl_Right, tutoText_Top, tutoText_Bottom, tutoText_Middle];

    protected override void Created() => activeTextBalloon = tutoText_Top;

    /// <param name="delay">Real seconds until she appears.</param>
    public void ShowTutoGirl(int girlPosition, int textPosition, string text, float delay, bool dark)
    {
        HideTutoGirl(instant: true);
        appearsAt = Clock.Real + delay;
        tutoGirl_Collider.Alpha = dark ? 1 : UnseenVeil;
        activeTextBalloon = textPosition switch
        {
            TUTOTEXT_BOTTOM => tutoText_Bottom,
            TUTOTEXT_MIDDLE => tutoText_Middle,
            TUTOTEXT_TOP => tutoText_Top,
            _ => activeTextBalloon,
        };
        activeTextBalloon.Find<Label>("Label").Text = text;
        activeTextBalloon.Find("Pick_Left").Active = girlPosition == TUTOGIRL_LEFT;
        activeTextBalloon.Find("Pick_Right").Active = girlPosition == TUTOGIRL_RIGHT;
        Run(ActivateDelayed(activeTextBalloon, delay, true));
        if (girlPosition == TUTOGIRL_LEFT) Run(ActivateDelayed(tutoGirl_Left, delay, true));
        if (girlPosition == TUTOGIRL_RIGHT) Run(ActivateDelayed(tutoGirl_Right, delay, true));
    }

    public void ChangeBalloonText(string text)
    {
        activeTextBalloon.Find<Label>("Label").Text = text;
        activeTextBalloon.Play(activeTextBalloon.Look.Appear);
    }

    /// <summary>It also ends a wait for a click, whose callback then never comes.</summary>
    public void HideTutoGirl(bool instant)
    {
        speech++;
        if (!instant && tutoGirlHiding) return;
        tutoGirlHiding = !instant;
        StopRoutines(nameof(ActivateDelayed));
        StopRoutines(nameof(HideDelayed));
        tutoGirl_Collider.Active = false;
        foreach (var part in Parts.Where(part => part.Active))
        {
            if (instant) part.Active = false;
            else
            {
                part.Play(part.Look.Leave, back: true);
                Run(HideDelayed(part, HideSeconds));
            }
        }
    }

    /// <summary>She goes at a click, or by herself.</summary>
    /// <param name="delay">Game seconds before a click counts.</param>
    /// <param name="time">Game seconds for which she then waits for one.</param>
    public IEnumerator<Wait> HideTutoGirlOnTap(bool instant, float delay, float time, Action? callback, bool enableCollider)
    {
        var words = speech;
        activeTextBalloon.Find<Label>("Label").Text += Prompt;
        if (enableCollider) tutoGirl_Collider.Active = true;
        yield return Wait.GameSeconds(delay);
        yield return Wait.Until(() => Clock.Real >= appearsAt + LastPress.UnseenSeconds);
        yield return Run(UtilsGUI.WaitForSecondsOrTap(time));
        if (words != speech) yield break;
        if (enableCollider) LastPress.Uncover();
        HideTutoGirl(instant);
        callback?.Invoke();
    }

    /// <param name="delay">Real seconds.</param>
    public static IEnumerator<Wait> ActivateDelayed(SceneObject thing, float delay, bool active)
    {
        if (active) thing.Active = false;
        if (delay > 0) yield return Wait.RealSeconds(delay);
        thing.Active = active;
    }

    static IEnumerator<Wait> HideDelayed(SceneObject thing, float delay)
    {
        yield return Wait.GameSeconds(delay);
        thing.Active = false;
    }

    /// <summary>
    /// In a wide window she stands on its lower edge with her balloon close beside her, which leaves the other half of the page in view.
    /// In an upright one she stands behind it.
    /// </summary>
    protected override void LateFrame()
    {
        if (!activeTextBalloon.Active) return;
        var side = tutoGirl_Left.Active ? -1 : tutoGirl_Right.Active ? 1 : 0;
        var girl = side < 0 ? tutoGirl_Left : tutoGirl_Right;
        var (window, words, her) = (activeTextBalloon.Root!.Size, activeTextBalloon.Area, girl.Area);
        var isWide = her.Height > window.Height / 2;
        var inwards = side < 0 ? Math.Max(0, words.Left - her.Left) : Math.Min(0, words.Right - her.Right);
        Move(girl, isWide ? default : new(inwards, words.Top + BehindBalloon - her.Bottom, 0));
        Move(activeTextBalloon, new(isWide ? side * TowardsHer * window.Width : 0, 0, 0));
    }

    static void Move(Widget part, Vector3 place)
    {
        if (part.LocalPosition != place) part.LocalPosition = place;
    }
}
