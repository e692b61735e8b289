namespace Game.Tutorial;

/// <summary>The hints of the minigames: a lesson for the first race of taps and the first save, and a hand at every later save.</summary>
sealed class MinigameLessons : Component
{
    const string MatchPanel = "/MatchGamePlay_Root/UI Root/TutorialGUI/Panel_Tutorial";
    /// <summary>Real seconds.</summary>
    const float BeforeTappingHand = 0.5f, HandPressSeconds = 0.8f, HandMoveSeconds = 1, HandRestSeconds = 1;
    /// <summary>From the goalkeeper's feet to where the shown swipe begins.</summary>
    static readonly Vector3 toChest = new(0, 1.1f, 0);

    readonly Subscriptions subscriptions = new();
    SceneObject? m_minigameIcon;

    static MatchGuide Guide => MatchGuide.Instance;
    SceneObject FightLesson => Find($"{MatchPanel}/TutoPlay_Fight");
    SceneObject GoalkeeperLesson => Find($"{MatchPanel}/TutoPlay_Goalkepeer");
    Line GoalkeeperLine => Find<Line>("/MatchGamePlay_Root/TutorialLines/GoalkeeperMinigameLine");

    protected override void Created()
    {
        subscriptions.Add(SCEventTypes.MinigamePreStart, CheckIfFightMinigameTutorialNeeded);
        subscriptions.Add(SCEventTypes.FightMinigameTutorialStart, StartFightMinigameTutorial);
        subscriptions.Add(SCEventTypes.FightMinigameFirstTap, HideFightMinigameGUI);
        subscriptions.Add(SCEventTypes.FightMinigameTutorialEnd, EndFightMinigameTutorial);
        subscriptions.Add(SCEventTypes.GoalkeeperMinigameStart, ShowGoalkeeperMinigameGUI);
        subscriptions.Add(SCEventTypes.GoalkeeperMinigameTouchFinished, HideGoalkeeperMinigameGUI);
        subscriptions.Add(SCEventTypes.GoalkeeperMinigameCompleted, HideGoalkeeperMinigameGUI);
        subscriptions.Add(SCEventTypes.BallGoal, HideGoalkeeperMinigameGUI);
        subscriptions.Add(SCEventTypes.GoalkeeperMinigameTutorialStart, ShowGoalkeeperMinigameTutorialGUI);
        subscriptions.Add(SCEventTypes.GoalkeeperMinigameTutorialCompleted, HideGoalkeeperMinigameTutorialGUI);
        subscriptions.Add(SCEventTypes.SequenceEnd, BreakOffLessons);
    }

    protected override void Destroyed() => subscriptions.Clear();

    /// <summary>A play can be ended from outside while a lesson waits.</summary>
    void BreakOffLessons()
    {
        if (FindOrNone<Widget>(MatchPanel) is null) return;
        if (FightLesson.Active || MinigameFightTapCount.InstanceOrNone is not null) HideFightMinigameGUI();
        if (GoalkeeperLesson.Active) HideGoalkeeperMinigameTutorialGUI();
    }

    static void CheckIfFightMinigameTutorialNeeded() =>
        MinigameConfig.FightMinigameNeedsTutorial = TutorialManager.IsFirstTimeFightMinigame();

    void StartFightMinigameTutorial()
    {
        Guide.ShowTopBalloonMatch(Texts.Get("K_Tutorial_Fight"));
        Run(ShowTappingHandDelayed());
    }

    IEnumerator<Wait> ShowTappingHandDelayed()
    {
        yield return Wait.RealSeconds(BeforeTappingHand);
        FindOrNone<Widget>($"{MatchPanel}/TutoPlay_Fight")?.Active = true;
    }

    void HideFightMinigameGUI()
    {
        StopRoutines(nameof(ShowTappingHandDelayed));
        FightLesson.Active = false;
        Guide.HideTopBalloonMatch();
    }

    static void EndFightMinigameTutorial()
    {
        MinigameConfig.FightMinigameNeedsTutorial = false;
        Settings.Set(TutorialManager.PPREF_FIGHTMINIGAME_TUTORIAL, 1);
    }

    void ShowGoalkeeperMinigameGUI()
    {
        if (MinigameConfig.GetGoalkeeperMinigameConfig() is { IsTutorial: false }) m_minigameIcon = MinigamesGUI.Instance.AddSwipeHint();
    }

    void HideGoalkeeperMinigameGUI() => m_minigameIcon.OrNone()?.Destroy();

    void ShowGoalkeeperMinigameTutorialGUI()
    {
        var save = MinigameConfig.GetGoalkeeperMinigameConfig()!;
        Guide.ShowTopBalloonMatch(Texts.Get("K_Tutorial_Goalkeeper"));
        var (from, to) = (save.MinigameGoalkeeper.Object.Position + toChest, save.SavePoint);
        GoalkeeperTutorialLine(from, to);
        GoalkeeperLesson.Active = true;
        // The routine is the hand's own, so that it ends when the hand is hidden or the match is left.
        var hand = GoalkeeperLesson.Find<TutorialHand>("AnimationHand");
        hand.Run(GoalkeeperTutorialHand(hand, save.MinigameCamera, from, to));
    }

    void GoalkeeperTutorialLine(Vector3 from, Vector3 to)
    {
        var line = GoalkeeperLine;
        line.Points.Clear();
        line.Points.AddRange([from, to]);
        line.Object.Active = true;
    }

    static IEnumerator<Wait> GoalkeeperTutorialHand(TutorialHand hand, Camera camera, Vector3 from, Vector3 to)
    {
        for (var start = Clock.Real; ;)
        {
            var seconds = (Clock.Real - start) % (HandPressSeconds + HandMoveSeconds + HandRestSeconds);
            var share = (seconds - HandPressSeconds) / HandMoveSeconds;
            hand.IsPressed = share < 1;
            hand.PointAt(camera.ToScreen(Vector3.Lerp(from, to, Math.Clamp(share, 0, 1))));
            yield return Wait.NextFrame;
        }
    }

    void HideGoalkeeperMinigameTutorialGUI()
    {
        Guide.HideTopBalloonMatch();
        GoalkeeperLine.Object.Active = GoalkeeperLesson.Active = false;
    }
}
