/*
 * Describes achievements by kind, with a goal and rewards for each step, and keeps the player's
 * progress in a separate record that carries the achievement's id. NewAchievement builds an
 * Achievement from a type name and lists of numbers.
 */
namespace Game.Career.Messages;

/// <summary>
/// NewAchievement matches the type text against these names, case included, so renaming a member
/// makes texts with the old name unknown.
/// </summary>
public enum AchievementTypes
{
    Goals, Assists, DrinkPurchase, Hattrick, Starman, CompetitionWin, LuxuryPurchase, TrainingStars, SocialMaxed, SelectionSummon, Invictus,
    Triplete, TeamAscension, POTY, Girlfriend, TransferValue, PlayerRetire, SponsorCount, AgentPurchase, TrainerPurchase,
}

/// <summary>Something worth a reward when it is done often enough.</summary>
public class Achievement
{
    public int ID, MaxSteps;
    public AchievementTypes Type;
    public string Description = "";
    public bool Collected, Finished;
    /// <summary>What each step asks for, and what it gives.</summary>
    public List<int> Steps = [];
    public List<float> ExpReward = [], CoinReward = [], EnergyReward = [], GemsReward = [];
    public string ExtraParam = "";
    public virtual int CurrentStep { get; set; }
    public virtual bool Completed { get; set; }

    public static Achievement? NewAchievement(int id, string type, string description, int maxSteps, List<int> steps,
        List<float> expReward, List<float> coinReward, List<float> energyReward, List<float> gemsReward, string extraParam)
    {
        // The lists are stored as passed and not copied, so a later change to them shows in the
        // achievement. An unknown type ends in a log line and null.
        if (Enum.TryParse<AchievementTypes>(type, out var kind))
            return new()
            {
                ID = id,
                Type = kind,
                Description = description,
                MaxSteps = maxSteps,
                Steps = steps,
                ExpReward = expReward,
                CoinReward = coinReward,
                EnergyReward = energyReward,
                GemsReward = gemsReward,
                ExtraParam = extraParam,
            };
        Log.Write("ARCHIVEMENT", "ERROR CREANDO LOGRO. TIPO NO DEFINIDO: " + type);
        return null;
    }
}

/// <summary>How far the player is with an achievement.</summary>
public sealed class AchievementProgress(int id, int currentStep, bool completed, bool collected, bool finished)
{
    /// <summary>
    /// Achievement's properties read and write these fields, and SetProgress keeps the very object
    /// it gets, so a record handed over changes along with the achievement.
    /// </summary>
    public int m_ID = id, m_currentStep = currentStep;
    public bool m_completed = completed, m_collected = collected, m_finished = finished;
}
