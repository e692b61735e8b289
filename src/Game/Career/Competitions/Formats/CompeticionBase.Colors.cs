namespace Game.Career.Competitions;

/// <summary>The colour bands of a table: which places lead to the same competition.</summary>
public abstract partial class CompeticionBase
{
    Dictionary<int, PromotionColor>? bands;

    public PromotionColor GetPromotionColor(int clasificationPosition)
    {
        bands ??= CalculatePositionGroups();
        return bands.GetValueOrDefault(clasificationPosition, PromotionColor.None);
    }

    /// <summary>The first band goes where the leader goes, the second where the next places go; the rest, such as relegation,
    /// is the third.</summary>
    Dictionary<int, PromotionColor> CalculatePositionGroups()
    {
        var sorted = PromocionesAlFinalizar.OrderBy(rule => rule.Posicion).ToList();
        PromocionesAlFinalizar.Clear();
        PromocionesAlFinalizar.AddRange(sorted);

        var found = new Dictionary<int, PromotionColor>();
        var places = sorted.SkipWhile(rule => rule.Posicion != 1).ToList();
        if (places.Count == 0) return found;
        var first = places[0].DestinoID;
        places.RemoveAll(rule => rule.TipoPromocion != TipoPromocion.Posicion);

        var next = places.FindIndex(rule => rule.DestinoID != first);
        foreach (var rule in next < 0 ? places : places[..next]) found.TryAdd(rule.Posicion, PromotionColor.FirstGroup);
        if (next < 0) return found;

        var second = places[next].DestinoID;
        var last = places[next].Posicion;
        foreach (var rule in places[next..])
        {
            var isSecond = rule.DestinoID == second || rule.Posicion == last + 1;
            found.TryAdd(rule.Posicion, isSecond ? PromotionColor.SecondGroup : PromotionColor.ThirdGroup);
            if (isSecond) last = rule.Posicion;
        }
        return found;
    }
}
