namespace Game.Match.Flow;

/// <summary>The six tactic cards, and which attack gets the better of which defence.</summary>
public static class Tactics
{
    public const string Direct = ZVValues.DIRECT_ID, Counter = ZVValues.COUNTER_ID, Possession = ZVValues.POSSESSION_ID;
    public const string Zone = ZVValues.ZONE_ID, Press = ZVValues.PRESSURE_ID, Lockdown = ZVValues.CATENACCIO_ID;

    /// <summary>The tactic of the other kind against which one does best.</summary>
    public static string BeatenBy(string tactic) => new[] { Direct, Counter, Possession, Zone, Press, Lockdown }
        .First(other => Multiplier(tactic, other) > 1 || Multiplier(other, tactic) < 1);

    /// <summary>What an attack card's power is multiplied by against a defence card.</summary>
    public static float Multiplier(string attack, string defense) => (attack, defense) switch
    {
        (Counter, Press) or (Possession, Lockdown) or (Direct, Zone) => ZVValues.ADVANTAGE_MULIPLIER,
        (Counter, Zone) or (Possession, Press) or (Direct, Lockdown) => ZVValues.DISADVANTAGE_MULIPLIER,
        _ => 1,
    };

    /// <summary>A team's attack tactic follows from the digits of its id.</summary>
    public static string GetAttackTacticID(int id) => (FirstDigit(id), id % 10) switch
    {
        (_, >= 7) => Possession,
        (_, >= 4) => Counter,
        (_, >= 1) => Direct,
        ( >= 7, _) => Counter,
        ( >= 4, _) => Possession,
        _ => Direct,
    };

    public static string GetDefenseTacticID(int id) => FirstDigit(id) switch
    {
        >= 1 and <= 3 => Zone,
        >= 4 and <= 6 => Press,
        _ => Lockdown,
    };

    static int FirstDigit(int id) => id < 10 ? id : FirstDigit(id / 10);
}
