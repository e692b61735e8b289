namespace Tests.Visual;

/// <summary>The account's catalogue fails. The shop and the energy panel say so, and their keys ask again.</summary>
sealed class ShopWithoutCatalogueScene : ShopScene
{
    protected override void Steps()
    {
        StartAtHome();
        (Career.Faults.Only, Career.Faults.Error, Running.AllowsErrors) = (ServiceOperation.GetCatalog, ServiceError.Broken, true);
        // The start does not go on without the catalogue, so a fresh shop takes the place of the loaded one.
        ReloadMenu(meanwhile: () =>
        {
            var holder = Stock.Object;
            Stock.Destroy();
            holder.Add<ShopMNG>();
        });

        TapAndWait("Progress_Bar_Energy_Heart_01");
        Picture("energy panel");
        TapAndWait("Container_Offline/Button_Retry");
        Check("the panel still has nothing to sell", () => IsShown("Container_Offline/Button_Retry"));
        TapAndWait("Button_Cancel");
        OpenShop("Tab_Coins");
        Pictures("coins");

        (Career.Faults.Error, Running.AllowsErrors) = (0, false);
        TapAndWait("Container_Offline/Button_Retry");
        Check("the packs have come", () => IsShown("30Coins") && !IsShown("Container_Offline"));
    }
}
