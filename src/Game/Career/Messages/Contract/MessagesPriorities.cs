namespace Game.Career.Messages;

/// <summary>Where each kind of message starts in the contest for the player's attention.</summary>
public static class MessagesPriorities
{
    public const int NEW_SEASON_START = 1000, FIRST_SELECTION_SUMMON = 999, GIRLFRIEND_ANGRY = 998, GIRLFRIEND_BREAK = 997;
    public const int SKILLS_ADVICE = 950, SKILLS = 900, SPONSOR_UNLOCK = 850, SPONSOR_LOST = 850, TRAINER = 500, SPONSOR = 450;
    public const int MANIPULATION_RESULT = 250, REPAIR_LUXURY = 100, RUNOUT_BOOTS = 100, AGENT_RENEWCONTRACT_READY = 100;
    public const int FACEBOOK_LIKE = 90, RATE_STORE = 90, SUBSCRIBE_YOUTUBE = 90;
    public const int RUNOUT_TRAINER = 75, RUNOUT_AGENT = 75, BUY = 75, AGENT_RELATIONS_ADVICE = 75, AGENT_RENEWCONTRACT_ADVICE = 75;
    public const int REWARD = 50, DILEMMA = 50, QUESTION = 50, SHOPPING = 50, FREE_ENERGY = 50, FREE_GIFT = 50, ADVICE = 50,
        GIRLFRIEND_SUCESS = 50, Message_VEHICLE = 50, MANIPULATION = 45;
    /// <summary>How far chance moves a priority, either way.</summary>
    public const int RANDOM_FACTOR = 10;
}
