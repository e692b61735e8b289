using static Game.Tutorial.TutorialManager;

namespace Game.Tutorial;

/// <summary>What the tutorial shows over a match: the gestures of its first plays, the deep pass, the guide, and the comic.</summary>
public sealed class MatchGuide : Component, ISingle
{
    const string Lines = "/MatchGamePlay_Root/TutorialLines/", Tutorial_DeepPass_Line = "TutoLine_DeepPass";
    const int Gestures = 5;
    const float BenchSeconds = 10;

    static readonly Vector3 deepPassTarget = new(-5, 0.125f, 28);

    [Child("Panel_Tutorial")] readonly Widget panel = null!;
    [Child("Panel_Tutorial/TutoGirl/Tutorial_Girl_Left")] readonly Widget tutoGirl_Match = null!;
    [Child("Panel_Tutorial/TutoGirl/Balloon_Tuto_Top")] readonly Widget tutoText_Match = null!;
    [Child("Panel_Tutorial/TutoPlay_DeepPass")] readonly SwipeHint Tutorial_DeepPass_PopUp = null!;
    [Child("Panel_Tutorial/Score")] readonly Widget score = null!;

    readonly Subscriptions deepPass = new();

    static float Passes => SequenceMNG.Instance.SequenceResultData.PassesCounter;

    protected override void Destroyed() => deepPass.Clear();

    public SceneObject ComicPage(int number) => panel.Find($"TutoComicPage_0{number}");

    /// <summary>A page on which the idol, and the boy who admires him, wear what he has just worn in the match.</summary>
    public SceneObject DressedComicPage(int number)
    {
        var (page, kits) = (ComicPage(number), MaterialsMNG.Instance);
        page.Find<Picture>("Sheet/Page/Shirt").Tint = (SKColor)kits.FriendTShirt1Color;
        page.Find<Picture>("Sheet/Page/Trim").Tint = ((SKColor)kits.GetNameColor(kits.FriendTShirt1Color)).WithAlpha(byte.MaxValue);
        return page;
    }

    /// <summary>The match's own board is hidden in the tutorial's match, which does not begin at 0-0.</summary>
    public void ShowScore(Encuentro fixture)
    {
        score.Active = true;
        score.Find<Picture>("Flag_Home").Source = $"{fixture.EquipoLocalID}";
        score.Find<Picture>("Flag_Away").Source = $"{fixture.EquipoVisitanteID}";
        score.Find<Label>("Label_Result").Text = $"{fixture.GolesLocal}-{fixture.GolesVisitante}";
    }

    /// <summary>A hand draws the swipe from the ball to where the play means it to go.</summary>
    public void ShowHint(int number)
    {
        HideMatchTutorialHUD();
        var ball = BallController.Instance;
        if (ball.ActionPointOfShooter is not { } point) return;
        Show(panel.Find<SwipeHint>($"TutoPlay_0{number}"), $"TutoLine0{number}", point.AutoplayShootPoint.Position);
    }

    public void HideMatchTutorialHUD()
    {
        for (var number = 1; number <= Gestures; number++) panel.Find($"TutoPlay_0{number}").Active = false;
    }

    static void Show(SwipeHint hint, string line, Vector3 target)
    {
        var path = Scenes.Root.Find<PathLineRenderer>($"{Lines}{line}/PathLineRenderer");
        hint.Show(path, BallController.Instance.CurrentBallPosition(), target);
    }

    /// <summary>The balloon without the guide.</summary>
    public void ShowTopBalloonMatch(string text)
    {
        tutoText_Match.Find<Label>("Label").Text = text;
        (tutoGirl_Match.Active, tutoText_Match.Active) = (false, true);
    }

    public void HideTopBalloonMatch() => tutoGirl_Match.Active = tutoText_Match.Active = false;

    /// <param name="delay">Real seconds until she and her balloon appear.</param>
    public void ShowTutoGirlOnMatch(string text, float delay)
    {
        tutoText_Match.Find<Label>("Label").Text = text;
        Run(Guide.ActivateDelayed(tutoGirl_Match, delay, true));
        Run(Guide.ActivateDelayed(tutoText_Match, delay, true));
    }

    public void HideTutoGirlOnMatch(bool instant)
    {
        StopRoutines(nameof(Guide.ActivateDelayed));
        tutoText_Match.Active = false;
        if (instant) tutoGirl_Match.Active = false;
        else tutoGirl_Match.Leave();
    }

    /// <summary>The hint comes only when the pass into space has failed once.</summary>
    public void StartDeepPassTutorial()
    {
        deepPass.Clear();
        deepPass.Add(SCEventTypes.RetryRewindFinished, CheckDeepPassTutorial);
        deepPass.Add(SCEventTypes.BallLaunched, DeepPass_BallLaunched);
        deepPass.Add(SCEventTypes.AgentControl, DeepPass_OnAgentControl);
        deepPass.Add(SCEventTypes.SequenceEnd, deepPass.Clear);
    }

    /// <summary>Whoever has found the striker with his first pass is past that space, and shoots.</summary>
    void CheckDeepPassTutorial()
    {
        if (Passes == 1 && BallController.Instance.CurrentBallPosition().Z < deepPassTarget.Z)
            Show(Tutorial_DeepPass_PopUp, Tutorial_DeepPass_Line, deepPassTarget);
    }

    void DeepPass_BallLaunched() => Tutorial_DeepPass_PopUp.Object.Active = false;

    /// <summary>A pass is counted only after its control, so the count is still 1 when the striker reaches the ball.</summary>
    void DeepPass_OnAgentControl()
    {
        if (AIManager.Instance.AgentWithBall is not { IsAttacker: true } || Passes != 1) return;
        Debugger.Log(TutorialManager.LogTag, "FINISH TUTORIAL");
        deepPass.Clear();
    }

    /// <summary>In the place of the board over the cut scene.</summary>
    public Routine StartBenchTutorial()
    {
        FindOrNone<MatchTransitionsGUI>("../MatchTransitionsGUI")?.DisableScoreBoard();
        return Run(HandleBenchTutorial());
    }

    IEnumerator<Wait> HandleBenchTutorial()
    {
        ShowTutoGirlOnMatch(Texts.Get("K_Tutorial_Bench") + Guide.Prompt, helpDelay);
        TutorialManager.Instance.LockScreen(helpDelay);
        yield return Wait.RealSeconds(helpDelay);
        yield return Run(UtilsGUI.WaitForSecondsOrTap(BenchSeconds));
        HideTutoGirlOnMatch(instant: false);
        MatchINFO.TutorialBanquillo = false;
        Settings.Set(PlayerPrefKeys.FIRST_TIME_BENCH_TUTORIAL, 1);
    }
}
