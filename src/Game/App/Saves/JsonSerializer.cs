namespace Game.App.Saves;

/// <summary>The one place that knows how the career's records stand in save files.
/// Old files must stay readable: names, order and defaults are part of the format.</summary>
public static partial class JsonSerializer
{
    public static SaveNode SerializeEquipo(EquipoBase equipo)
    {
        var node = new SaveNode
        {
            ["ID"] = equipo.ID,
            ["Nombre"] = equipo.Nombre,
            ["TLA"] = equipo.TLA,
            ["Fuerza"] = equipo.Fuerza,
            ["TipoEquipacion"] = (int)equipo.TipoEquipacion,
            ["CompeticionesID"] = SaveNode.List(equipo.CompeticionesID),
        };
        if (equipo is Equipo club) node["NacionID"] = club.NacionID;
        if (equipo is Nacion nation)
        {
            node["Nacionalidad"] = nation.Nacionalidad;
            node["ContinenteID"] = nation.ContinenteID;
            node["IsoCode"] = nation.IsoCode;
            node["Tier"] = nation.Tier;
        }
        node["ColorLocal1"] = equipo.ColorLocal1;
        node["ColorLocal2"] = equipo.ColorLocal2;
        node["ColorPantalon"] = equipo.ColorPantalon;
        node["ColorVisitante1"] = equipo.ColorVisitante1;
        node["ColorVisitante2"] = equipo.ColorVisitante2;
        node["EstadioLongitud"] = equipo.EstadioLongitud;
        node["EstadioLatitud"] = equipo.EstadioLatitud;
        return node;
    }

    /// <summary>Only clubs have a nation of their own in the file.</summary>
    public static EquipoBase DeserializeEquipo(SaveNode node)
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
