using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Match.Ai;

/// <summary>A footballer's five skills in a play: each is his base value times a multiplier from the play's description.</summary>
public sealed class AgentStats : Component
{
    const float c_MIN_SPEED = 0.625f, c_MAX_SPEED = 1;

    // Nominally 0 to 1
    public float BaseShoot { get; set; }
    public float BaseEffect { get; set; }
    public float BaseFreeKicks { get; set; }
    public float BaseAnticipation { get; set; }
    public float BaseSpeed { get; set; }

    public float ShootMultiplier { get; set; } = 1;
    public float EffectMultiplier { get; set; } = 1;
    public float FreeKicksMultiplier { get; set; } = 1;
    public float AnticipationMultiplier { get; set; } = 1;
    public float SpeedMultiplier { get; set; } = 1;

    public float Shoot => BaseShoot * ShootMultiplier;
    public float Effect => BaseEffect * EffectMultiplier;
    public float FreeKicks => BaseFreeKicks * FreeKicksMultiplier;
    public float Anticipation => BaseAnticipation * AnticipationMultiplier;
    /// <summary>His top speed as a share of the fastest possible. It never falls below c_MIN_SPEED.</summary>
    public float Speed => Math.Clamp(BaseSpeed * SpeedMultiplier, c_MIN_SPEED, c_MAX_SPEED);

    public void InitBaseStats(float shoot, float effect, float freekicks, float anticipation, float speed)
    {
        BaseShoot = shoot;
        BaseEffect = effect;
        BaseFreeKicks = freekicks;
        BaseAnticipation = anticipation;
        BaseSpeed = speed;
    }

    /// <summary>An ordinary member of a team, whose power goes from 0 to 100.</summary>
    public void InitBaseStats(int teamPower)
    {
        var all = Math.Clamp(teamPower, 0, 100) / 100f;
        InitBaseStats(all, all, all, all, all);
    }

    public JsonObject GetJson() => new()
    {
        ["Power"] = Short(ShootMultiplier),
        ["Technique"] = Short(EffectMultiplier),
        ["FreeKicks"] = Short(FreeKicksMultiplier),
        ["Strength"] = Short(AnticipationMultiplier),
        ["Speed"] = Short(SpeedMultiplier),
    };

    public void SetupFromJson(JsonObject statsJson)
    {
        ShootMultiplier = statsJson.Number("Power");
        EffectMultiplier = statsJson.Number("Technique");
        FreeKicksMultiplier = statsJson.Number("FreeKicks");
        AnticipationMultiplier = statsJson.Number("Strength");
        SpeedMultiplier = statsJson.Number("Speed");
    }

    static string Short(float multiplier) => multiplier.ToString("G7", CultureInfo.InvariantCulture);
}
