namespace Game.Ui.Economy;

/// <summary>Three filters above the shelves, of which one at most is lit. No shelf is filtered, so their strip stays closed.</summary>
public sealed class ShopFilters : Component
{
    public enum Filter { Objects, Vehicles, Properties }

    public Filter? Active { get; private set; }

    protected override void Created()
    {
        foreach (var filter in Enum.GetValues<Filter>()) Find<Button>($"Tab_{filter}").Tapped += () => Light(filter);
        ClearLuxuryFilters();
    }

    public void SetObjectsFilter() => Light(Filter.Objects);
    public void SetVehiclesFilter() => Light(Filter.Vehicles);
    public void SetPropertiesFilter() => Light(Filter.Properties);
    public void ClearLuxuryFilters() => Light(null);

    void Light(Filter? chosen)
    {
        Active = chosen;
        foreach (var filter in Enum.GetValues<Filter>())
            (Find($"Tab_{filter}/{filter}_On").Active, Find($"Tab_{filter}/{filter}_Off").Active) = (filter == chosen, filter != chosen);
    }
}
