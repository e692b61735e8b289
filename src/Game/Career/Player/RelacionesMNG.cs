namespace Game.Career.Player;

/// <summary>What the people around the player think of him, 0 to 100.</summary>
public sealed partial class RelacionesMNG : Component, ISingle
{
    public const string COACH = "entrenador", TEAM = "equipo", FANS = "fans", SPONSORS = "patrocinadores", GIRLFRIEND = "girlfriend",
        NAT_COACH = "sel_entrenador", NAT_TEAM = "sel_equipo", NAT_FANS = "sel_fans";
    const int PlaysOfAMatchday = 3;

    readonly Dictionary<string, float> values = new() { [COACH] = 50, [TEAM] = 50, [FANS] = 50 };

    public Signal OnAnyRelationUpdated = new();

    public int PlayMinigamesMax { get; private set; } = PlaysOfAMatchday;
    public int LastFixtureGirlfriendImprovedRelation { get; set; }

    public float getValue(string key) => values.GetValueOrDefault(key);
    public float getEntrenadorClub => getValue(COACH);
    public float getEquipoClub => getValue(TEAM);
    public float getFansClub => getValue(FANS);
    public float getEntrenadorSeleccion => getValue(NAT_COACH);
    public float getEquipoSeleccion => getValue(NAT_TEAM);
    public float getFansSeleccion => getValue(NAT_FANS);
    public float getGirlfriend => getValue(GIRLFRIEND);
    public float getPatrocinadores => getValue(SPONSORS);

    public void IncrementarRelacion(string key, float amount, bool upload)
    {
        values[key] = Math.Clamp(getValue(key) + amount, 0, 100);
        if (upload) PlayfabManager.Instance.UpdateRelationsData(InternalIdToPlayfabId(key), amount, PlayfabManager.OpType.ADD);
        OnAnyRelationUpdated.Raise();
    }

    public void ResetPlayRelacionesMax() => PlayMinigamesMax = PlaysOfAMatchday;
}
