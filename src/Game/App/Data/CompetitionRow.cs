namespace Game.App;

/// <summary>A row of the table of competitions. What kind of competition it is follows from several columns together.</summary>
sealed class CompetitionRow(TableRow row)
{
    const int World = 2, International = 1;
    const int League = 0, KnockOut = 1, Groups = 4;
    /// <summary>Single groups of national teams, which would otherwise look like cup rounds.</summary>
    static readonly HashSet<int> singleGroups = [210, 220, 260];

    readonly int id = row.Whole(0), format = row.Whole(5), period = row.Whole(9), groups = row.Whole(12);

    /// <summary>Null for a national row of an unknown format.</summary>
    public CompeticionBase? Make() => KindOf() is not { } kind ? null : Filled(kind switch
    {
        TipoCompeticion.Liga => new Liga { FormatoPartidos = (FormatoPartidos)row.Whole(13), Division = row.Whole(16) },
        TipoCompeticion.FaseGruposNacional or TipoCompeticion.FaseGruposInternacionalClubs
            or TipoCompeticion.FaseGruposInternacionalSelecciones or TipoCompeticion.FaseGruposMundial =>
            new FaseGrupos
            {
                FormatoPartidos = OneOrTwo(13),
                Grupos = [.. Enumerable.Range(0, Math.Max(0, groups)).Select(_ => new Grupo())],
            },
        _ => new FaseEliminatoria { FormatoPartidos = IsNeverPlayed() ? FormatoPartidos.NoSeJuega : OneOrTwo(14) },
    }, kind);

    CompeticionBase Filled(CompeticionBase competition, TipoCompeticion kind)
    {
        competition.ID = id;
        competition.TipoCompeticion = kind;
        competition.TLA = row.Text(1);
        competition.NacionID = row.Whole(4);
        competition.AñoInicio = row.Whole(6);
        competition.SemanaInicio = row.Whole(7);
        competition.AñosVolverAJugar = period;
        competition.NameID = row.Whole(17);
        competition.PhaseID = row.Whole(18);
        competition.PhaseInfo = row.Whole(19);
        competition.Tier = row.Whole(20);
        return competition;
    }

    TipoCompeticion? KindOf() => row.Whole(2) switch
    {
        World => groups == 1 ? TipoCompeticion.FaseEliminatoriaMundial : TipoCompeticion.FaseGruposMundial,
        // Clubs meet every season, countries less often.
        International when period == 1 =>
            groups == 1 ? TipoCompeticion.FaseEliminatoriaInternacionalClubs : TipoCompeticion.FaseGruposInternacionalClubs,
        International =>
            format == KnockOut && (groups != 1 || singleGroups.Contains(id))
                ? TipoCompeticion.FaseGruposInternacionalSelecciones
                : TipoCompeticion.FaseEliminatoriaInternacionalSelecciones,
        _ => format switch
        {
            League => TipoCompeticion.Liga,
            KnockOut => TipoCompeticion.FaseEliminatoriaNacional,
            Groups => TipoCompeticion.FaseGruposNacional,
            _ => null,
        },
    };

    bool IsNeverPlayed() => row.Whole(2) switch
    {
        World => row.Whole(8) == 0,
        International => period != 1 && format != KnockOut,
        _ => false,
    };

    FormatoPartidos OneOrTwo(int column) => row.Whole(column) == 2 ? FormatoPartidos.IdaVuelta : FormatoPartidos.PartidoUnico;
}
