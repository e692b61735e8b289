namespace Game.Ui.Shell;

/// <summary>Which change of the player's data moves a display.</summary>
public enum UpdaterCategory
{
    Energy, Power, Training, Equipment, Social, Level, LevelCircle, Coins, Gems, Luxury,
    TrainingPower, TrainingTechnique, TrainingFreeKicks, TrainingSpeed, TrainingFight,
    Coach, Team, Fans, SelectionCoach, SelectionTeam, SelectionFans, Girlfriend, Sponsors,
}
