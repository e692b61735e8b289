namespace Forge.Checks;

/// <summary>The looks that a career offers name only styles, colours and skins that exist, and every boots card has its design.</summary>
sealed class LooksHoldTogether : Check
{
    public override IEnumerable<string> Faults()
    {
        try { return [.. FaultsOfLooks(), .. FaultsOfBoots()]; }
        catch (ContentException error) { return [error.Message]; }
    }

    static IEnumerable<string> FaultsOfLooks()
    {
        var file = Content.PathOf($"tuning/{AgentModelConfig.Asset}.json");
        var lines = LinesOf(file).Where(line => line.Text.Contains("\"hairStyle\"")).ToList();
        foreach (var (i, look) in AgentModelConfig.Instance.AgentAspects.Index())
            foreach (var fault in FaultsOf(look))
                yield return $"{file}:{Math.Max(1, lines.ElementAtOrDefault(i).Number)}: {fault}";
    }

    static IEnumerable<string> FaultsOf(AgentStyleAndColor look)
    {
        var styles = new[]
        {
            (What: "hair style", Name: look.hairStyle, Known: MatchAvatarAspectConfigMNG.Hairs),
            (What: "beard", Name: look.facialHairStyle, Known: MatchAvatarAspectConfigMNG.FacialHairs),
        };
        foreach (var (what, name, known) in styles)
            if (!string.IsNullOrEmpty(name) && !known.Contains(name)) yield return ContentException.Unknown(what, name, known).Message;

        var colors = MatchAvatarAspectConfigMNG.HairColorValues.Count;
        foreach (var color in new[] { look.hairColorIndex, look.facialHairColorIndex })
            if (color < -1 || color >= colors) yield return $"there is no hair colour {color}, only 0 to {colors - 1}";
        if (!Enum.IsDefined((SkinColors)look.skinColor)) yield return $"there is no skin colour {look.skinColor}";
    }

    static IEnumerable<string> FaultsOfBoots()
    {
        var file = Content.PathOf("economy/cards.csv");
        return from row in Table.ReadFile(file)
               where row.Cells is [_, nameof(CardTypes.Boots), ..] && !BootsDesign.All.ContainsKey($"T_{row.Cells[0]}")
               select $"{file}:{row.Line}: tuning/{BootsDesign.Asset}.json has no design \"T_{row.Cells[0]}\"";
    }

    static IEnumerable<(int Number, string Text)> LinesOf(string file) => File.ReadLines(file).Select((text, i) => (i + 1, text));
}
