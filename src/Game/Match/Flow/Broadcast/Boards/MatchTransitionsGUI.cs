namespace Game.Match.Flow;

/// <summary>The board over a cut scene: both clubs, the score, what moment of the match it is, and in a break the
/// button that ends it.</summary>
public sealed class MatchTransitionsGUI : Component
{
    public enum ScoreBoardState { MatchStart = 0, HalfTime = 1, MatchEnd = 2, ExtraTime = 3, ExtraTimeHalfTime = 4, Penalties = 5 }

    const string Board = "Panel_Match/ScoreBoard_Main", Intro = Board + "/Container_ScoreIntro";
    const string HalfTime = "K_PARTIDO_HALFTIME", FullTime = "K_PARTIDO_ENDMATCH";
    const string ExtraTime = "K_PARTIDO_EXTRATIME", Penalties = "K_PARTIDO_PENALTIES";
    /// <summary>The tutorial's match is the final of the world championship.</summary>
    const string TutorialCompetition = "K_1", TutorialRound = "K_110";
    const float FadeSeconds = 0.5f;

    static readonly string[] titles = [HalfTime, FullTime, ExtraTime, Penalties];
    static readonly Motion riseIn = new(Time: 0.6f, Move: new(0, 220), Alpha: 0);

    [Child(Board)] readonly Widget m_scoreBoard = null!;
    [Child(Intro)] readonly ScoreBoard m_scoreBoardScript = null!;
    [Child(Intro)] readonly Widget intro = null!;
    [Child(Intro + "/Base")] readonly Widget titlePlate = null!;
    [Child(Intro + "/Base_Competition")] readonly Widget competition = null!;
    [Child(Intro + "/Button_Continue")] readonly Button continueButton = null!;

    readonly Subscriptions subscriptions = new();
    bool m_continueButtonLocked;

    protected override void Started()
    {
        continueButton.Tapped += OnScoreBoardContinue;
        ShowAt(SCEventTypes.MatchStart, ScoreBoardState.MatchStart);
        ShowAt(SCEventTypes.MatchHalfTime, ScoreBoardState.HalfTime);
        ShowAt(SCEventTypes.MatchEnd, ScoreBoardState.MatchEnd);
        ShowAt(SCEventTypes.MatchExtraTimeStart, ScoreBoardState.ExtraTime);
        ShowAt(SCEventTypes.MatchExtraTimeHalfTime, ScoreBoardState.ExtraTimeHalfTime);
        ShowAt(SCEventTypes.MatchPenaltyShootout, ScoreBoardState.Penalties);
        // Only the kick-off's board goes by itself: a break's goes with its button, and the final score stays.
        subscriptions.Add(SCEventTypes.TransitionEnd, DisableScoreBoard, once: true);

        void ShowAt(SCEventTypes moment, ScoreBoardState state) =>
            subscriptions.Add(moment, () => ConfigureScoreBoard(state), once: true);
    }

    protected override void Destroyed() => subscriptions.Clear();

    public void ConfigureScoreBoard(ScoreBoardState state)
    {
        m_continueButtonLocked = false;
        m_scoreBoard.Active = true;
        continueButton.Active = state is not (ScoreBoardState.MatchStart or ScoreBoardState.MatchEnd);
        var title = TitleOf(state);
        titlePlate.Active = title is not null;
        foreach (var key in titles) intro.Find($"Label_{key}").Active = key == title;
        m_scoreBoardScript.ShowVS = state == ScoreBoardState.MatchStart;
        m_scoreBoardScript.FillData();
        PlayScoreBoardAnimation();
        Run(RenewInTheLight());
    }

    /// <summary>In the dark nobody sees the button, and whoever has skipped the play may still be clicking.</summary>
    IEnumerator<Wait> RenewInTheLight()
    {
        yield return Wait.Until(() => SkipTap.IsPossible);
        continueButton.Renew();
    }

    static string? TitleOf(ScoreBoardState state) => state switch
    {
        ScoreBoardState.HalfTime or ScoreBoardState.ExtraTimeHalfTime => HalfTime,
        ScoreBoardState.MatchEnd => FullTime,
        ScoreBoardState.ExtraTime => ExtraTime,
        ScoreBoardState.Penalties => Penalties,
        _ => null,
    };

    public void PlayScoreBoardAnimation()
    {
        SoundMNG.InstanceOrNone?.Soundsfx_MarcadorIn();
        if (MatchMNG.DevelopmentINIT) return;
        intro.Play(riseIn);
        competition.Active = TutorialManager.InstanceOrNone is { OnTutorialMatch: true };
        if (!competition.Active) return;
        competition.Find<Label>("Label_Competition").Key = TutorialCompetition;
        competition.Find<Label>("Label_Fase").Key = TutorialRound;
    }

    /// <summary>Hides the board without an animation, because the picture is dark by then.</summary>
    public void DisableScoreBoard() => m_scoreBoard.Active = false;

    public void OnScoreBoardContinue()
    {
        if (m_continueButtonLocked || !SkipTap.IsPossible) return;
        ZVAds.InstanceOrNone?.ChacheInterstial();
        m_continueButtonLocked = true;
        ZVCamera.Instance.FadeOut(FadeSeconds, 0);
        CancelCalls(Continue);
        CallAfter(FadeSeconds, Continue);
    }

    public void Continue()
    {
        DisableScoreBoard();
        MatchTransitionsMNG.Instance.FinishHalfTimeTransition();
        SoundMNG.InstanceOrNone?.StopMusica();
    }
}
