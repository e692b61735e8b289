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
}
