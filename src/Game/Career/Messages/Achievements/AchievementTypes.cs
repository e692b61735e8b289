namespace Game.Career.Messages;

public enum AchievementTypes
{
    Goals, Assists, DrinkPurchase, Hattrick, Starman, CompetitionWin, LuxuryPurchase, TrainingStars, SocialMaxed, SelectionSummon, Invictus,
    Triplete, TeamAscension, POTY, Girlfriend, TransferValue, PlayerRetire, SponsorCount, AgentPurchase, TrainerPurchase,
}
