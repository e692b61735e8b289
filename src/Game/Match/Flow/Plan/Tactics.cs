namespace Game.Match.Flow;

/// <summary>The six tactic cards, and which attack gets the better of which defence.</summary>
public static class Tactics
{
    public const string Direct = "Tactic_Attack_Direct", Counter = "Tactic_Attack_Contra", Possession = "Tactic_Attack_Posesion";
    public const string Zone = "Tactic_Defense_Zona", Press = "Tactic_Defense_Presion", Lockdown = "Tactic_Defense_Catenazo";

    /// <summary>The tactic of the other kind against which one does best.</summary>
    public static string BeatenBy(string tactic) => new[] { Direct, Counter, Possession, Zone, Press, Lockdown }
        .First(other => Multiplier(tactic, other) > 1 || Multiplier(other, tactic) < 1);

    /// <summary>What an attack card's power is multiplied by against a defence card.</summary>
    public static float Multiplier(string attack, string defense) => (attack, defense) switch
    {
        (Counter, Press) or (Possession, Lockdown) or (Direct, Zone) => 1.5f,
        (Counter, Zone) or (Possession, Press) or (Direct, Lockdown) => 0.5f,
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
