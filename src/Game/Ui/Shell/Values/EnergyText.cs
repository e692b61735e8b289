namespace Game.Ui.Shell;

/// <summary>Words an amount of energy. The rules count it in pieces, but the player sees bolts of four pieces each.</summary>
public static class EnergyText
{
    static readonly string[] fractions = ["", "1/4", "1/2", "3/4"];

    /// <summary>Such as "1/2", "2" or "1 1/4".</summary>
    public static string InBolts(int pieces)
    {
        var (bolts, rest) = Math.DivRem(pieces, UIPiecesBar.PiecesInContainer);
        return bolts == 0 && rest > 0 ? fractions[rest] : $"{bolts} {fractions[rest]}".TrimEnd();
    }
}
