using System.Globalization;

namespace Game.Ui.Career;

/// <summary>Sorts nations for the lists in which a player chooses one.</summary>
public static class NationOrder
{
    static readonly StringComparer alphabet = StringComparer.Create(CultureInfo.InvariantCulture, CompareOptions.IgnoreCase);

    /// <summary>By their names in the player's language. A letter with an accent stands with the plain one.</summary>
    public static List<EquipoBase> ByName(IEnumerable<EquipoBase> nations) => [.. nations.OrderBy(nation => nation.ShownName, alphabet)];
}
