namespace Game.App.Saves;

/// <summary>Clubs and nations.</summary>
// These names are the save format: careers of old versions are read by them.
static class TeamRecords
{
    public static SaveNode WriteTeam(EquipoBase team)
    {
        var node = new SaveNode
        {
            ["ID"] = team.ID,
            ["Nombre"] = team.Nombre,
            ["TLA"] = team.TLA,
            ["Fuerza"] = team.Fuerza,
            ["TipoEquipacion"] = (int)team.TipoEquipacion,
            ["CompeticionesID"] = SaveNode.List(team.CompeticionesID),
        };
        if (team is Equipo club) node["NacionID"] = club.NacionID;
        if (team is Nacion nation)
        {
            node["Nacionalidad"] = nation.Nacionalidad;
            node["ContinenteID"] = nation.ContinenteID;
            node["IsoCode"] = nation.IsoCode;
            node["Tier"] = nation.Tier;
        }
        node["ColorLocal1"] = team.ColorLocal1;
        node["ColorLocal2"] = team.ColorLocal2;
        node["ColorPantalon"] = team.ColorPantalon;
        node["ColorVisitante1"] = team.ColorVisitante1;
        node["ColorVisitante2"] = team.ColorVisitante2;
        node["EstadioLongitud"] = team.EstadioLongitud;
        node["EstadioLatitud"] = team.EstadioLatitud;
        return node;
    }

    /// <summary>Only clubs have a nation of their own in the file.</summary>
    public static EquipoBase ReadTeam(SaveNode node)
    {
        EquipoBase team = node.Has("NacionID")
            ? new Equipo { NacionID = node["NacionID"].Int }
            : new Nacion(node["ContinenteID"].Int)
            {
                Nacionalidad = node["Nacionalidad"].Text,
                IsoCode = node["IsoCode"].Text,
                Tier = node["Tier"].Int,
            };
        team.ID = node["ID"].Int;
        team.Nombre = node["Nombre"].Text;
        team.TLA = node["TLA"].Text;
        team.Fuerza = node["Fuerza"].Int;
        team.TipoEquipacion = (SCTypes.TipoEquipacion)node["TipoEquipacion"].Int;
        team.CompeticionesID = node["CompeticionesID"].Ints;
        team.ColorLocal1 = node["ColorLocal1"].Color;
        team.ColorLocal2 = node["ColorLocal2"].Color;
        team.ColorPantalon = node["ColorPantalon"].Color;
        team.ColorVisitante1 = node["ColorVisitante1"].Color;
        team.ColorVisitante2 = node["ColorVisitante2"].Color;
        team.EstadioLongitud = node["EstadioLongitud"].Double;
        team.EstadioLatitud = node["EstadioLatitud"].Double;
        return team;
    }
}
