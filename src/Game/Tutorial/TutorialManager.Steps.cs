namespace Game.Tutorial;

/// <summary>The guided steps and the guide, which are still to be built.</summary>
public sealed partial class TutorialManager
{
    /// <summary>Until there is a first match, a new player begins with what follows it: the choice of his footballer.</summary>
    [StandIn]
    public void StartTutorialMatch()
    {
        ZVGameManager.Instance.OnMenuLoadCallback.Once(StartTutorialSelectTeam);
        Run(ZVGameManager.OpenCharacterSelection());
    }
    [StandIn]
    public void OnFail() { }
    [StandIn]
    public void StartDeepPassTutorial() { }
    [StandIn]
    public void HandleTutorialMatch(bool forceSkip) { }
    /// <summary>The guide has yet to say her word here.</summary>
    [StandIn]
    public void StartTutorialSelectTeam()
    {
        Menu_Production_LS.Instance.ShowNewCareerGUI();
        SetTutorialProgress(TutorialSteps.SelectTeam, 0, save: false);
    }
    /// <summary>Without the guided steps the tutorial ends here.</summary>
    [StandIn]
    public void StartFirstMatchTutorial() => FinishTutorial();
    [StandIn]
    public void StartBoxAndBootsTutorial() { }
    [StandIn]
    public void HandleBoxAndBootsTutorial() { }
    [StandIn]
    public void StartSecondMatchTutorial() { }
    [StandIn]
    public void StartTrainingAndEnergyTutorial() { }
    [StandIn]
    public void HandleTrainingAndEnergyTutorial() { }
    [StandIn]
    public void StartThirdMatchTutorial() { }
    [StandIn]
    public void HandleNegotiationTutorial() { }
    [StandIn]
    public void SetNegotiationAcceptCallback(Action callback) { }
    /// <summary>The guide's closing balloon, "K_Tutorial_End", which a tap or five seconds end.</summary>
    [StandIn]
    void SayGoodbye(Action then) => then();
}
