namespace Game.Match.Core;

/// <summary>Words that plays, kits and drills share. Their numbers and names stand in play descriptions and saved files.</summary>
public static class SCTypes
{
    /// <summary>Pattern of a kit: plain, stripes, a band, hoops, two-coloured sleeves, checks, training.</summary>
    public enum TipoEquipacion
    {
        Lisa, RayasVerticales, LineaDiagonal, LineaCentralVertical, LineasHorizontales, LineaCentralHorizontal,
        LisaMangasDistintas, Cuadros, Entrenamiento,
    }

    public enum AgentType { Atacante, Defensa }

    /// <summary>Left back, two centre backs, right back, two midfielders, attacking midfielder, two wingers, centre forward.</summary>
    public enum AgentRol { LI, CI, CD, LD, MCI, MCD, MP, EI, ED, DC, UNDEFINED }

    public enum SequenceType
    {
        Attack, Corner, Counter, Direct, FreeKick, Penalty, Possesion, Shoot, Training, Divided, DividedFail,
        FightMinigame, GoalkeeperMinigame, Tutorial,
    }

    public enum AutoplayType { Standard, FreeKick, Corner, Fail }

    /// <summary>
    /// What can stand on the pitch in a drill: barriers, a bullseye, walls, a rail, a ring, the start, targets, a wheel, a box, a flag.
    /// </summary>
    public enum TrainingElement
    {
        BARRERA, BARRERA_LARGA, BARRERA_DERRIBABLE, DIANA, PARED_A, PARED_B, PARED_C, RAIL, ARO, INICIO, TARGET,
        PARED_MOVIL, RUEDA, CAJA, FLAG, NADA,
    }

    /// <summary>Power, technique, free kicks, duels, speed.</summary>
    public enum TrainingType { Potencia, Tecnica, TirosLibres, Lucha, Velocidad }
}
