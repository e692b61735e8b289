namespace Game.Career.Player;

/// <summary>The player's five trained skills, 0 to 100, alone and with the equipped cards.</summary>
public sealed class SkillsMNG : Component, ISingle
{
    /// <summary>What every new player starts with.</summary>
    const float FirstSkill = 20;

    public Signal OnSkillsUpdatedCallback = new();

    public float Power { get; set; } = FirstSkill;
    public float Technique { get; set; } = FirstSkill;
    public float FreeKicks { get; set; } = FirstSkill;
    public float Speed { get; set; } = FirstSkill;
    public float Fight { get; set; } = FirstSkill;

    /// <summary>Matchdays.</summary>
    public (int Power, int Technique, int FreeKicks) LastTrained { get; private set; }
    /// <summary>How many may run at the same time.</summary>
    public int MaxTrainings { get; private set; } = ZVValues.TRAINING_MAX_PER_MATCH;

    /// <summary>Takes over what a save file holds.</summary>
    public void SetSavedData(
        float power, float technique, float freeKicks, float speed, float fight, (int, int, int) lastTrained, int maxTrainings)
    {
        (Power, Technique, FreeKicks, Speed, Fight) = (power, technique, freeKicks, speed, fight);
        LastTrained = lastTrained;
        MaxTrainings = maxTrainings;
    }

    /// <summary>Takes over what the account holds.</summary>
    public void LoadData(ZVSkills record, bool updateTrainings)
    {
        Power = record.Power!.Level;
        Technique = record.Technique!.Level;
        FreeKicks = record.FreeKicks!.Level;
        Speed = record.Speed!.Level;
        Fight = record.Fight!.Level;
        OnSkillsUpdatedCallback.Raise();
    }

    /// <summary>The mean of the five.</summary>
    public float PlayerSkillsSum => (Power + Technique + FreeKicks + Speed + Fight) / 5;

    public float GetPowerWithoutItems() => Power;
    public float GetTechniqueWithoutItems() => Technique;
    public float GetFreekicksWithoutItems() => FreeKicks;
    public float GetSpeedWithoutItems() => Speed;
    public float GetFightWithoutItems() => Fight;

    public float GetPower() => Power;
    public float GetTechnique() => Technique;
    public float GetFreekicks() => FreeKicks;
    public float GetSpeed() => Speed;
    public float GetFight() => Fight;
}
