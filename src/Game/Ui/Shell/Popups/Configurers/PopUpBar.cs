using static Game.Ui.Shell.PopUpBarConfig;

namespace Game.Ui.Shell;

/// <summary>A kind of bar in a popup: the key of its name, its icon, and the display that moves it.</summary>
public sealed record PopUpBar(string Name, string Icon, Func<ZVUpdater> NewUpdater)
{
    static readonly Dictionary<string, PopUpBar> kinds = new()
    {
        [TRAINER] = With<CoachRelationProgressBarUpdater>("K_Coach", "Icon_Social_Coach"),
        [FANS] = With<FansRelationProgressBarUpdater>("K_Fans", "Icon_Social_Fans"),
        [TEAM] = With<TeamRelationProgressBarUpdater>("K_Team", "Icon_Social_Team"),
        [NAT_TRAINER] = With<SelectionCoachRelationProgressBarUpdater>("K_SelectionCoach", "Icon_Social_Coach"),
        [NAT_FANS] = With<SelectionFansRelationProgressBarUpdater>("K_SelectionFans", "Icon_Social_Fans"),
        [NAT_TEAM] = With<SelectionTeamRelationProgressBarUpdater>("K_SelectionTeam", "Icon_Social_Team"),
        [SPONSORS] = With<SponsorsRelationProgressBarUpdater>("K_Sponsors", "Icon_Social_Sponsors"),
        [GIRLFRIEND] = With<GirlfriendRelationProgressBarUpdater>("K_Girlfriend", "Icon_Social_Hearth"),
        [POWER_LEVEL] = With<PowerBarUpdater>("K_PowerLevel", "Icon_Star_Base"),
        [TECHNIQUE] = With<TrainingTechniqueProgressBarUpdater>("K_Skill_Technique", "Icon_Skill_Technique"),
        [POWER] = With<TrainingPowerProgressBarUpdater>("K_Skill_Power", "Icon_Skill_Power"),
        [FREEKICKS] = With<TrainingFreeKicksProgressBarUpdater>("K_Skill_FreeKicks", "Icon_Skill_FreeKicks"),
    };

    public static PopUpBar? Of(string? barType) => kinds.GetValueOrDefault(barType ?? "");

    /// <summary>The picture above a bar.</summary>
    public static string SpeakerOf(string? barType) => barType switch
    {
        TEAM or NAT_TEAM => "Team",
        FANS or NAT_FANS => "Fans",
        SPONSORS => "Sponsor",
        GIRLFRIEND => PartnerWith(""),
        ENERGY => "Energy_Full",
        _ => "Coach",
    };

    /// <summary>The picture of those whom the player has let down. Sponsors smile whatever happens.</summary>
    public static string LetDownSpeakerOf(string? barType) => barType switch
    {
        TEAM or NAT_TEAM => "Team_Angry",
        FANS or NAT_FANS => "Fans_Angry",
        TRAINER or NAT_TRAINER => "Coach_Angry",
        GIRLFRIEND => PartnerWith("_Sad"),
        _ => SpeakerOf(barType),
    };

    static string PartnerWith(string mood) => RelacionesMNG.Instance.GetActualGirlfriendSpriteName().Replace("_Top", mood);

    static PopUpBar With<T>(string name, string icon) where T : ZVUpdater, new() => new(name, icon, () => new T());
}
