namespace Game.Tutorial;

/// <summary>The guided steps and the guide, which are still to be built.</summary>
public sealed partial class TutorialManager
{
    /// <summary>Until there is a first match and a choice of footballer and club, a new player gets a ready career.</summary>
    [StandIn]
    public void StartTutorialMatch() => ZVGameManager.Instance.StartReadyCareer(new());
    [StandIn]
    public void OnFail() { }
    [StandIn]
    public void StartDeepPassTutorial() { }
    [StandIn]
    public void HandleTutorialMatch(bool forceSkip) { }
    [StandIn]
    public void StartTutorialSelectTeam() { }
    [StandIn]
    public void StartFirstMatchTutorial() { }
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
