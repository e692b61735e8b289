namespace Forge.Synth;

static class Scattering
{
    /// <summary>Mostly near zero, seldom beyond twice the width: how people differ.</summary>
    public static double Around(this DiceCup dice, double width) => width * 2 * (dice.Fraction() + dice.Fraction() + dice.Fraction() - 1.5);
}
