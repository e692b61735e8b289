/*
 * Finds the buttons, looks and tables of a shop's tabs once, in the constructor, and then switches
 * and empties them for ShopGUI. A tap runs the select callback, and ShopGUI.Select comes back to
 * SetTabSubelementsOnAndOff.
 */
using static Game.Ui.Economy.ShopGUI;

namespace Game.Ui.Economy;

/// <summary>The tabs that a shop's layout has, each with its two looks and its table.</summary>
sealed class ShopTabs
{
    sealed record Tab(SceneObject On, SceneObject Off, Widget Table);

    readonly Dictionary<ShopTab, Tab> tabs = [];

    public ShopTabs(SceneObject body, Func<ShopTab, string> buttonOf, Action<ShopTab> select)
    {
        foreach (var tab in Enum.GetValues<ShopTab>())
        {
            // A tab without a button in the layout is left out. TableOf then gives null for it, at
            // which ShopGUI.Populate stops.
            if (body.FindOrNone<Button>(buttonOf(tab)) is not { } button) continue;
            var name = NameOf(tab);
            tabs[tab] = new(button.Find($"Tab_On_{name}"), button.Find($"Tab_Off_{name}"), body.Find<Widget>($"ScrollView/Table_{name}"));
            button.Tapped.Set(() => select(tab));
        }
    }

    /// <summary>As the layouts spell it: "Energy".</summary>
    public static string NameOf(ShopTab tab) => tab.GetCamelCaseString();

    public Widget? TableOf(ShopTab tab) => tabs.GetValueOrDefault(tab)?.Table;

    public void SetTabSubelementsOnAndOff(ShopTab chosen)
    {
        // The chosen tab gets its "On" look and its table, the others their "Off" look. With NONE
        // chosen and no button for it, every table is hidden.
        foreach (var (tab, parts) in tabs) parts.Off.Active = !(parts.On.Active = parts.Table.Active = tab == chosen);
    }

    public void ClearTables()
    {
        foreach (var tab in tabs.Values) tab.Table.Clear();
    }
}
