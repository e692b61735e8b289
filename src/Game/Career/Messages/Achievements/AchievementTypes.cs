namespace Game.Career.Messages;

/// <summary>What an achievement counts or waits for. The list of achievements is sorted in this order.</summary>
public enum AchievementTypes
{
    Goals, Assists, DrinkPurchase, Hattrick, Starman, CompetitionWin, LuxuryPurchase, TrainingStars, SocialMaxed, SelectionSummon, Invictus,
    Triplete, TeamAscension, POTY, Girlfriend, TransferValue, PlayerRetire, SponsorCount, AgentPurchase, TrainerPurchase,
}
