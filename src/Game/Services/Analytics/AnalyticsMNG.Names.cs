/*
 * Holds the event names, parameter names and enums that the other half of AnalyticsMNG puts into
 * its reports. The strings are sent as written, and the enums are sent by the names of their
 * members, so renaming a member changes the reports just as editing a string does.
 */
namespace Game.Services;

/// <summary>The names that reports are searched by. They stay as they are, misspelt or not.</summary>
partial class AnalyticsMNG
{
    /// <summary>
    /// These are keys of one flat JSON object, so two parameters of the same event must not share a
    /// string, or the later value replaces the earlier.
    /// </summary>
    public const string Param_PlayfabID = "playfabID", Param_Coin = "resource_coin", Param_Gem = "resource_gem",
        Param_Energy = "resource_energy", Param_Elo = "elo", Param_Frustation = "frustation", Param_Skills = "skills",
        Param_Tester = "tester", Param_Sequence = "sequence", Param_DifficultyMode = "difficulty_mode", Param_Extra = "param",
        Param_TutorialStep = "ftue_step_number", Param_TutorialStepName = "ftue_step";
    public const string Event_FtueLandmark = "FtueLandmark", Event_GamePlaySequence = "GameplaySequence",
        Event_TrainingComplete = "TrainingComplete", Event_OpenBox = "OpenBox", Event_BoxUnlockStart = "BoxUnlockStart";

    const string Param_LevelName = "match", Param_Success = "result", Param_Value = "amount", Param_Currency = "currency",
        Param_ItemName = "item", Param_Level = "level", Param_Character = "card";
    const string Event_Login = "Login", Event_LevelStart = "MatchStart", Event_LevelEnd = "MatchEnd", Event_Spend = "Spend",
        Event_Earn = "Earn", Event_LevelUp = "LevelUp", Event_TutorialBegin = "TutorialBegin", Event_TutorialComplete = "TutorialComplete";

    public enum VirtualCurrency { Coins, Gems, Energy }
    public enum Trainings { Start, Pay, Video }

    /// <summary>
    /// Sent as text through SendAmount, so the order here does not matter but the spelling does.
    /// </summary>
    public enum ItemNames
    {
        Coins, Gems, Energy, Retry, CardShop, CardUpdate, Training, Message, Salary, PlayMatch, Resources, Luxury, UnlockBox, OpenBox,
    }

    /// <summary>The landmarks of the tutorial.</summary>
    public enum FtueStepts
    {
        /// <summary>
        /// Only the first number is written and the rest count up from it: Tutorial_Match_End is 7
        /// and Show_Narrative 8. FtueLandmark sends number and name together, so a step inserted in
        /// the middle would shift the numbers of all that follow it. New ones belong at the end.
        /// </summary>
        Tutorial_Match_Start = 1, Tutorial_Shoot, Tutorial_Effect, Tutorial_Pass, Tutorial_LongPass, Tutorial_Head, Tutorial_Match_End,
        Show_Narrative, Select_Player, Show_Country, Select_Country, Show_Name, Select_Name, Show_Club, Select_Club,
        NewsPapper_YoungPromese, FirtsMatch_Buttom, FirstMatch_Start, FirstMatch_Middle, FirstMatch_End, PostMatch_FirstMatch, NewsPapper_1,
        Tutorial_Box_Start, Tutorial_Box_Unlocked, Tutorial_Box_Open, Tutorial_Box_Reward, Skill,
        Tutorial_Boots_Start, Tutorial_Boots_Up, Tutorial_Boots_Upgrade, Tutorial_Boots_End, LevelUp, Home,
        SecondMatch_Buttom, SeccondMach_PreMatch, SecondMatch_Start, SecondMatch_Middle, SecondMatch_End, SecondMatch_PostMatch,
        NewsPapper_2, Skill_2, Tutorial_Train_Start, Tutorial_Train_Play, Tutorial_Train_Gem, Tutorial_Train_End,
        ThirdMatch_Buttom, ThirdMatch_PreMatch, ThirdMatch_Start, ThirdMatch_Middle, ThirdMatch_End, Third_Match_PostMatch, NewsPapper_3,
    }
}
