namespace Game.Tutorial;

/// <summary>In the order in which a new player meets them. Others compare them, and files hold their names.</summary>
public enum TutorialSteps
{
    ConfigPlayer, TutorialMatch, SelectTeam, FirstMatch, BoxAndBoots, SecondMatch, TrainingAndEnergy, ThirdMatch,
    PostMatchRelations, End, ProfileCustomization, Negotiation, Finished,
}
