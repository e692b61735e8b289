namespace Game.Ui.Career;

/// <summary>The name of a continent between the buttons that turn to the one before and the one after.</summary>
static class ContinentSwitch
{
    static OrderedDictionary<int, Continente> Continents => DataManager.Instance.Continentes;

    public static bool Has(int continent) => Continents.ContainsKey(continent);

    public static void Show(int continent, Label name, Button previous, Button next)
    {
        name.Key = $"K_Continent{Continents[continent].TLA}";
        (previous.Enabled, next.Enabled) = (Has(continent - 1), Has(continent + 1));
    }
}
