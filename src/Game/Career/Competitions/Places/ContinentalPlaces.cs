namespace Game.Career.Competitions;

/// <summary>Who has a place in a continental club cup, and who gets one that is left over.</summary>
static class ContinentalPlaces
{
    /// <summary>The two cups of Europe. They are missing from a season on another continent.</summary>
    static readonly int[] europeanCups = [350, 360];

    public static bool EsEquipoEuropeo(int equipoID, OrderedDictionary<int, CompeticionBase> competitions) =>
        europeanCups.Any(cup => competitions.GetValueOrDefault(cup)?.EquiposCompeticion.Contains(equipoID) == true);

    /// <summary>The top league of a country: the club's own if it plays there.</summary>
    public static Liga? BuscarLigaPrimeraDivision(int equipoID, int nacionID) =>
        World.Equipos[equipoID].CompeticionesID.Select(id => World.Competiciones.GetValueOrDefault(id)).Concat(World.Competiciones.Values)
            .OfType<Liga>().FirstOrDefault(league => league.NacionID == nacionID && league.Division == 1);

    /// <summary>The best club of a league whose place leads to no continental cup, and which is not in this one yet.</summary>
    public static int? MejorEquipoSinPlazaEuropea(Liga? liga, CompeticionBase destino)
    {
        var rows = liga?.Clasificacion?.DatosClasificacion ?? [];
        for (var i = 0; i < rows.Count; i++)
            if (!IsContinentalPlace(liga!, i + 1) && !destino.EquiposCompeticion.Contains(rows[i].EquipoID)) return rows[i].EquipoID;
        return null;
    }

    static bool IsContinentalPlace(Liga league, int position) =>
        PlacesOf(league)
            .Any(rule => rule.Posicion == position && World.Competiciones.GetValueOrDefault(rule.DestinoID)?.IsContinentalClubCup == true);

    public static IEnumerable<Promocion> PlacesOf(CompeticionBase competition) =>
        competition.PromocionesAlFinalizar.Where(rule => rule.TipoPromocion == TipoPromocion.Posicion);

    static DataManager World => DataManager.Instance;
}
