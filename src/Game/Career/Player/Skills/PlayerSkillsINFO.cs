namespace Game.Career.Player;

/// <summary>The player's skills in the next match, 0 to 1, taken before it starts.</summary>
public static class PlayerSkillsINFO
{
    const float FirstSkill = 0.2f;

    public static float BaseShoot { get; set; } = FirstSkill;
    public static float BaseEffect { get; set; } = FirstSkill;
    public static float BaseFreekicks { get; set; } = FirstSkill;
    public static float BaseAnticipation { get; set; } = FirstSkill;
    public static float BaseSpeed { get; set; } = FirstSkill;

    public static SCPlayerSkills ForPlay => new(BaseShoot, BaseEffect, BaseFreekicks, BaseAnticipation, BaseSpeed);

    /// <summary>Skills from 0 to 100. Morale scales them, also beyond 1.</summary>
    public static void Init(float shoot, float effect, float freekicks, float anticipation, float speed)
    {
        var morale = MoralMNG.InstanceOrNone?.SkillsMultiplier ?? 1;
        BaseShoot = shoot / 100 * morale;
        BaseEffect = effect / 100 * morale;
        BaseFreekicks = freekicks / 100 * morale;
        BaseAnticipation = anticipation / 100 * morale;
        BaseSpeed = speed / 100 * morale;
    }

    [OnRestart]
    static void Reset() => BaseShoot = BaseEffect = BaseFreekicks = BaseAnticipation = BaseSpeed = FirstSkill;
}
