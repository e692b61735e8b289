namespace Game.Tutorial;

public enum TutorialSteps
{
    ConfigPlayer, TutorialMatch, SelectTeam, FirstMatch, BoxAndBoots, SecondMatch, TrainingAndEnergy, ThirdMatch,
    PostMatchRelations, End, ProfileCustomization, Negotiation, Finished,
}

/// <summary>Leads a new player through his first days.</summary>
public sealed partial class TutorialManager : Component, ISingle
{
    public bool SkipTutorialMatch, SkipTutorialMenu;

    public int CurrentStep { get; set; } = (int)TutorialSteps.Finished;
    /// <summary>A tutorial is being played.</summary>
    public bool PlayingTutorial { get; set; }
    public bool OnTutorialMatch => PlayingTutorial && CurrentStep == (int)TutorialSteps.TutorialMatch;

    /// <summary>The match that the tutorial plays, which no season has.</summary>
    public Encuentro? TutorialFixture { get; set; }

    [StandIn]
    public void OnFail() { }
    [StandIn]
    public void StartDeepPassTutorial() { }
    [StandIn]
    public void StartTutorialMatch() { }
    [StandIn]
    public void HandleTutorialMatch(bool forceSkip) { }
}
