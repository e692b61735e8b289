/*
 * Keeps five skills as static fractions, which Init fills from percentages and ForPlay bundles
 * into one SCPlayerSkills. Until something sets them, each stands at 0.2, so Init has to come
 * before ForPlay is read.
 */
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

    /// <summary>
    /// Built anew at each read, so one taken earlier does not follow later changes.
    /// </summary>
    public static SCPlayerSkills ForPlay => new(BaseShoot, BaseEffect, BaseFreekicks, BaseAnticipation, BaseSpeed);

    /// <summary>Skills from 0 to 100.</summary>
    public static void Init(float shoot, float effect, float freekicks, float anticipation, float speed)
    {
        // Only scales, without limits: 65 becomes 0.65, and 120 would become 1.2.
        BaseShoot = shoot / 100;
        BaseEffect = effect / 100;
        BaseFreekicks = freekicks / 100;
        BaseAnticipation = anticipation / 100;
        BaseSpeed = speed / 100;
    }

    [OnRestart]
    static void Reset() => BaseShoot = BaseEffect = BaseFreekicks = BaseAnticipation = BaseSpeed = FirstSkill;
}
